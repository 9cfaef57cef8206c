using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>The city of the current stage behind the menus. Screens with lists lie before a calmer ground of dots.</summary>
public class KELVO_MENU_BG : MENU_BG
{
    public const string CALM_ANIM = "Calm";

    public Image image = null!;

    /// <summary>The landmarks, and now and then others where the stage has several pictures of them.</summary>
    public Image projection = null!;

    public Image foreground = null!;

    public STAGE_SKYLINES_SO skylines = null!;

    public Animator bg_animator = null!;
    public Animator bg_sub_animator = null!;
    public Animator bg_skyscraper_animator = null!;
    public Node dots_go = null!;

    /// <summary>The states with the ground of dots, and how the dots move in each.</summary>
    public STABLE_ENUM<MENUS_SCENE.STATE>[] dots_bg_states = [];
    public string[] dots_sub_animations = [];

    /// <summary>What the city does whenever another screen comes.</summary>
    public SERIALISABLE_OBJECT_COLLECTION<STAGE_ID, string> skyscraper_anim_name = new();

    public string SKYSCRAPER_BG_ANIM = "Skyscraper";
    public string DOTS_BG_ANIM = "Dots";

    Picture[] projection_sprites = [];
    int current_projection;
    STAGE_ID current_stage_id = STAGE_ID.INVALID;
    bool show_skyscraper_anim;

    /// <summary>None in scenes without it.</summary>
    public static KELVO_MENU_BG? get()
    {
        GLOBAL.ASSERT_PTR_IS_VALID(instance, "Invalid ptr?");
        return instance as KELVO_MENU_BG;
    }

    public void set_stage(STAGE_ID stage_id)
    {
        current_stage_id = stage_id;
        show(image, skylines.stage_images.get_nullable_item(stage_id));
        show(foreground, skylines.stage_foregrounds.get_nullable_item(stage_id));

        projection_sprites = skylines.stage_projection_images.get_nullable_item(stage_id) ?? [];
        current_projection = projection_sprites.Length > 1 ? BASE_UTILITIES.get_random_index(projection_sprites.Length) : 0;
        show(projection, projection_sprites.ElementAtOrDefault(current_projection));
    }

    /// <summary>Called by an animation, through <see cref="KELVO_MENU_BG_PROJECTION_ANIM_TRIGGER"/>.</summary>
    public void change_projection()
    {
        if (projection_sprites.Length < 2)
            return;

        current_projection = (current_projection + 1) % projection_sprites.Length;
        show(projection, projection_sprites[current_projection]);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        GLOBAL.ASSERT_MESSAGE(dots_bg_states.Length == dots_sub_animations.Length, $"dots_bg_states != dots_sub_animations for {Node.Name}");
        STAGE_DATA.stage_changed_delegate.listen_always(this, set_stage);
    }

    protected override void OnEnabled()
    {
        show_skyscraper_anim = false;
        MENUS_SCENE.menus_scene_state_updated.listen(this, update_visibility);
        KELVO_MENU_BG_PROJECTION_ANIM_TRIGGER.bg_projection_anim_trigger_delegate.listen(this, change_projection);
    }

    protected override void OnStep()
    {
        if (!show_skyscraper_anim || !bg_skyscraper_animator.Node.IsActive)
            return;

        show_skyscraper_anim = false;

        if (skyscraper_anim_name.get_nullable_item(current_stage_id) is { Length: > 0 } anim)
            UTILITIES.play_anim(bg_skyscraper_animator, anim);
    }

    static void show(Image image, Picture? picture)
    {
        image.Picture = picture;
        image.Enabled = picture != null;
    }

    void update_visibility(MENUS_SCENE.STATE state)
    {
        show_skyscraper_anim = true;
        var index = ARRAY.get_index_of_item(dots_bg_states, state);
        var has_dots = index != GLOBAL.INVALID_INDEX;

        // The player is leaving for a round: nothing changes any more.
        if (!has_dots && state == MENUS_SCENE.STATE.FINISHED)
            return;

        UTILITIES.set_object_visible(dots_go, has_dots);
        UTILITIES.play_anim(bg_animator, has_dots ? DOTS_BG_ANIM : SKYSCRAPER_BG_ANIM);

        if (has_dots && dots_sub_animations.ElementAtOrDefault(index) is { } anim)
            UTILITIES.play_anim(bg_sub_animator, anim);
    }
}
