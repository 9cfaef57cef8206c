/*
 * Checks the loading bar's progress, its ready signal and its tips. The constructor loads the bar,
 * starts counting ready signals and shows it anew, so each test begins at the start of a showing.
 * The bar moves only as frames pass: tests set a target with set_bar_fraction and then step the
 * world.
 */
using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Tests.Screens;

public sealed class LoadingBarTests : GameTest
{
    readonly LOADING_BAR bar;
    int ready;

    public LoadingBarTests() : base(withAssets: true)
    {
        World.Scenes.Load("Assets/Scenes/Intro/LoadingBar");
        World.Step();
        bar = World.Scenes.Active.Roots[0].GetBelow<LOADING_BAR>()!;
        LOADING_BAR.loading_bar_ready_delegate.add(CountReady);
        ShowAnew();
    }

    string Percentage => bar.progress_indicator!.Text;

    [Fact]
    public void It_tells_when_it_is_there_each_time_it_is_shown()
    {
        World.Step(60);
        ShowAnew();
        World.Step(60);

        // One for the showing in the constructor and one for that above. The first showing, right
        // after loading, is cut off after a frame and does not count.
        Assert.Equal(2, ready);
    }

    [Theory]
    [InlineData(.04f, 1, "0%")]
    [InlineData(.04f, 30, "4%")]
    [InlineData(.9f, 1, "10%")]
    public void It_follows_the_faster_the_further_it_is_behind(float fraction, int frames, string percentage)
    {
        bar.set_bar_fraction(fraction);
        World.Step(frames);

        Assert.Equal(percentage, Percentage);
    }

    [Fact]
    public void Once_complete_it_stays_so_until_it_is_shown_anew()
    {
        // .99995 is near enough to count as complete, and from then on the lower .5 is ignored.
        bar.set_bar_fraction(.99995f);
        bar.set_bar_fraction(.5f);
        World.Step(60);
        Assert.Equal((true, "100%"), (bar.is_finished(), Percentage));

        ShowAnew();
        Assert.Equal((false, "0%"), (bar.is_finished(), Percentage));
    }

    [Theory]
    [InlineData(1_000)]
    [InlineData(-1)]
    public void Players_who_know_the_game_read_the_next_tip_each_time_also_after_a_new_start(int saved)
    {
        KELVO_SAVE_MANAGER.init();
        var settings = F2P_SAVE_MANAGER.get_app_data();
        (settings.player_signed_in, settings.next_loading_tip_index) = (true, saved);
        var tips = bar.loading_tips_ls.Text.Split('|');

        ShowAnew();
        // The saved number is that of the next tip, not of the one on view. Numbers outside the
        // list, such as 1000 or -1, begin again with the first tip, which leaves 1 saved.
        Assert.Equal((tips[0], 1), (bar.loading_tip_text.Text, settings.next_loading_tip_index));

        World.Run(3.9);
        Assert.Equal(tips[0], bar.loading_tip_text.Text);
        // Brings the time to 4.1 seconds: the tip changes by itself between 3.9 and that.
        World.Run(.2);
        Assert.Equal((tips[1], 2), (bar.loading_tip_text.Text, settings.next_loading_tip_index));

        settings.next_loading_tip_index = tips.Length - 1;
        bar.change_loading_tip_button_pressed();
        // After the last tip the saved number wraps round to 0.
        Assert.Equal((tips[^1], 0), (bar.loading_tip_text.Text, settings.next_loading_tip_index));
    }

    void CountReady() => ready++;

    /// <summary>
    /// Switching the node off and on restarts the showing and its progress, but not the saved tip
    /// number.
    /// </summary>
    void ShowAnew()
    {
        bar.Node.SetActive(false);
        bar.Node.SetActive(true);
    }
}
