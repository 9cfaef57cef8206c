using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void VIDEO_SCRUB_END_REACHED_DELEGATE();

/// <summary>A slider that shows how far a film has come, and takes it elsewhere when it is dragged.</summary>
public class VIDEO_SCRUB : Component
{
    const float ALWAYS = 1000;
    const float END = 0.99f;
    const int FIRST_SEEN_FRAME = 1;

    public Film? videoPlayer;
    public Slider? Slider;

    /// <summary>How near the film must come to where the slider was let go before that follows it again, as a share of the film.</summary>
    public float threshold = 0.02f;

    public Node? playButton;
    public Node? pauseButton;

    // The time that has passed and the time that is left.
    public Label? currentMins;
    public Label? currentSecs;
    public Label? remainingMins;
    public Label? remainingSecs;

    /// <summary>What lies over the film until it is played.</summary>
    public Node? bigPlayObject;
    public Button? bigPlayButton;
    public Node? thumbnail;

    public static readonly SIGNAL<VIDEO_SCRUB_END_REACHED_DELEGATE> video_scrub_end_reached_delegate = new() { may_go_unheard = true };

    bool Dragging;
    bool endReached;
    float currentThreshold;

    float share_seen => videoPlayer!.FrameCount > 0 ? (float)videoPlayer.Frame / videoPlayer.FrameCount : 0;

    public void setDragging(bool isDragging) => Dragging = isDragging;

    /// <summary>Puts the film back to where nobody has played it yet.</summary>
    public void resetVideo()
    {
        if (videoPlayer is { IsActiveAndEnabled: true })
        {
            videoPlayer.Frame = 0;
            videoPlayer.Speed = 0;
            videoPlayer.Play();
            bigPlayButton?.Enabled = true;
            bigPlayObject?.SetActive(true);
            playButton?.Parent?.SetActive(false);
            Node.SetActive(false);
            videoPlayer.Enabled = false;
            currentThreshold = ALWAYS;
        }

        thumbnail?.SetActive(true);
    }

    protected override void OnEnabled()
    {
        if (videoPlayer != null)
            Slider?.Value = share_seen;
    }

    protected override void OnStep()
    {
        if (videoPlayer is not { FrameRate: > 0 } || Slider == null)
            return;

        if (videoPlayer.Frame > 0)
            thumbnail?.SetActive(false);

        if (Dragging)
            activeScrub(videoPlayer, Slider);
        else
            passiveScrub(videoPlayer, Slider);

        timerText(videoPlayer.FrameCount / videoPlayer.FrameRate, Slider.Value);
    }

    void activeScrub(Film film, Slider slider)
    {
        film.Frame = (long)MathF.Round(slider.Value * film.FrameCount);
        currentThreshold = threshold;
    }

    void passiveScrub(Film film, Slider slider)
    {
        if (currentThreshold < threshold)
            currentThreshold = ALWAYS;

        if (MathF.Abs(slider.Value - share_seen) < currentThreshold)
        {
            slider.Value = share_seen;
            currentThreshold = ALWAYS;
        }

        if (slider.Value > END && !endReached)
            reachedEnd(film, slider);
        else
            endReached = false;
    }

    void reachedEnd(Film film, Slider slider)
    {
        endReached = true;
        film.Pause();
        film.Frame = FIRST_SEEN_FRAME;
        slider.Value = 0;

        if (playButton != null && pauseButton != null)
        {
            playButton.SetActive(true);
            pauseButton.SetActive(false);
        }

        video_scrub_end_reached_delegate.raise?.Invoke();
    }

    void timerText(float total, float share)
    {
        var current = (int)(share * total);
        var remaining = (int)(total - share * total);
        var last_seconds = (int)total % GLOBAL.SECONDS_PER_MINUTE;

        // The parts of a second that both leave out are one that is missing.
        var is_one_missing = current % GLOBAL.SECONDS_PER_MINUTE < last_seconds && remaining % GLOBAL.SECONDS_PER_MINUTE < last_seconds;

        write(currentMins, current / GLOBAL.SECONDS_PER_MINUTE, "0");
        write(currentSecs, current % GLOBAL.SECONDS_PER_MINUTE, "00");
        write(remainingMins, remaining / GLOBAL.SECONDS_PER_MINUTE, "-0");
        write(remainingSecs, remaining % GLOBAL.SECONDS_PER_MINUTE + (is_one_missing ? 1 : 0), "00");
    }

    static void write(Label? label, int value, string format) => label?.Text = value.ToString(format, System.Globalization.CultureInfo.InvariantCulture);
}
