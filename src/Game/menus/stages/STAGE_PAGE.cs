using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void STAGE_UNLOCK_SEQUENCE_STARTS();

public delegate void STAGE_UNLOCK_SEQUENCE_ENDS();

public delegate void STAGE_PAGE_STAGE_SELECTED();

/// <summary>
/// A page of the stage selection: the city, what a head-to-head can pay there, and either what it costs to play or the
/// level that opens it. To choose a stage costs nothing; whoever plays there pays.
/// </summary>
public partial class STAGE_PAGE : Component
{
    public LocalisedText unlocks_at_text = null!;
    public string locked_anim_name = "Locked";
    public string unlocked_anim_name = "Unlocked";
    public string unlock_sequence_anim_name = "Unlock";
    public STABLE_ENUM<SOUND_STYLE.MUSIC_ID> unlock_sting;

    public Label stage_name = null!;
    public Label country_name = null!;
    public Label unlocks_at_level = null!;

    public Image skyscraper_image = null!;
    public Animator bg_skyscraper_animator = null!;
    public string skyscraper_anim_name = "";

    /// <summary>The landmarks before sky and ground; one of these pictures after the other, where there are any.</summary>
    public Image current_projection_image = null!;
    public Picture[] projection_image = [];
    public KELVO_MENU_BG_PROJECTION_ANIM_TRIGGER projection_trigger = null!;

    Animator animator = null!;
    STAGE_ID stage_id = STAGE_ID.INVALID;
    bool unlocked;
    bool show_skyscraper_anim;
    int current_projection_image_index;

    /// <summary>The page shows how its stage opens.</summary>
    public static readonly SIGNAL<STAGE_UNLOCK_SEQUENCE_STARTS> stage_unlock_sequence_starts = new() { may_go_unheard = true };

    public static readonly SIGNAL<STAGE_UNLOCK_SEQUENCE_ENDS> stage_unlock_sequence_ends = new();

    /// <summary>The player wants to play on the page's stage, which is the current one from now on.</summary>
    public static readonly SIGNAL<STAGE_PAGE_STAGE_SELECTED> stage_selected = new();

    public STAGE_ID get_stage_id() => stage_id;

    public void show_look(STAGE_PAGES_SO.LOOK look)
    {
        skyscraper_image.Picture = look.stage_skyscraper;
        skyscraper_anim_name = look.skyscraper_anim_name;
        projection_image = look.projection_images;
    }

    public void init(bool stage_starts_unlocked, STAGE_ID id)
    {
        show_skyscraper_anim = false;
        show_projection(projection_image.Length > 1 ? BASE_UTILITIES.get_random_index(projection_image.Length) : 0);
        (stage_id, unlocked) = (id, stage_starts_unlocked);
        projection_trigger.current_stage_id = id;

        if (id == STAGE_ID.INVALID)
            return;

        var content = STAGE_DATA.find_stage_content(id);
        (stage_name.Text, country_name.Text) = (content?.city ?? "", content?.country ?? "");
        unlocks_at_text.Arguments = [STAGE_DATA.get_min_level_for_stage(id)];
        unlocks_at_level.Text = unlocks_at_text.Text;

        update_cost();
        show_prizes();
        update_milestone_extra_offer(force_update: false);
        show_state();
    }

    public void play_unlock_sequence()
    {
        unlocked = true;
        play_anim(unlock_sequence_anim_name);
        stage_unlock_sequence_starts.raise?.Invoke();
        SOUND_MANAGER.get().play_secondary_music(unlock_sting);
    }

    [CalledByAnimation]
    public void unlock_sequence_anim_finished() => stage_unlock_sequence_ends.raise?.Invoke();

    public void play_anim(string anim_name)
    {
        UTILITIES.play_anim(animator, anim_name, layer: GLOBAL.ANIMATION_DEFAULT_LAYER);
        show_skyscraper_anim = true;
    }

    public void play_button_pressed()
    {
        if (!unlocked)
            return;

        STAGE_DATA.set_current_stage_id(stage_id);
        stage_selected.raise?.Invoke();
    }

    public void change_individual_projection(STAGE_ID passed_id)
    {
        if (passed_id == stage_id && projection_image.Length > 1)
            show_projection((current_projection_image_index + 1) % projection_image.Length);
    }

    protected override void OnCreated() => animator = Node.Get<Animator>()!;

    protected override void OnEnabled()
    {
        KELVO_MENU_BG_PROJECTION_ANIM_TRIGGER.bg_individual_projection_anim_trigger_delegate.listen(this, change_individual_projection);

        // A page that comes back into view has to look as it did.
        if (stage_id != STAGE_ID.INVALID)
            show_state();
    }

    protected override void OnStep()
    {
        if (!show_skyscraper_anim || !bg_skyscraper_animator.Node.IsActive)
            return;

        show_skyscraper_anim = false;

        if (skyscraper_anim_name != "")
            UTILITIES.play_anim(bg_skyscraper_animator, skyscraper_anim_name);
    }

    void show_state() => play_anim(unlocked ? unlocked_anim_name : locked_anim_name);

    void show_projection(int index)
    {
        current_projection_image_index = index;
        current_projection_image.Picture = projection_image.ElementAtOrDefault(index);
    }
}
