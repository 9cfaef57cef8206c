using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>
/// How the screen comes and goes. It asks its scene, which goes dark for a moment, shows or hides the screen, and becomes bright
/// again as soon as the case is there.
/// </remarks>
public partial class LOOTBOX_OPEN
{
    const string CASE_NAME = "Case";
    const string CLOSED_ANIM = "Closed";
    const string RED_STAR_MARK = "red_star";

    public Label title = null!;

    /// <summary>Where the case stands. Its own template is put there.</summary>
    public Node[] case_root_transforms = [];
    public Animator case_animator = null!;

    /// <summary>The animations of all cases, and of those with red stars.</summary>
    public string case_animator_controller = "";
    public string case_red_star_animator_controller = "";

    string cached = "";
    Action? on_ready_to_show;
    bool ready_to_show;
    bool closing;

    public delegate void LOOTBOX_SHOW_HIDE_DELEGATE();

    public delegate void LOOTBOX_OPEN_CLOSED_DELEGATE();

    /// <summary>The screen wants to be seen. Its scene may show it already.</summary>
    public static readonly SIGNAL<LOOTBOX_SHOW_HIDE_DELEGATE> show_lootbox_opening_scene = new();

    /// <summary>The screen wants to go.</summary>
    public static readonly SIGNAL<LOOTBOX_OPEN_CLOSED_DELEGATE> lootbox_open_closed_delegate = new();

    /// <summary>The scene is dark and the screen has been cleared.</summary>
    public static readonly SIGNAL<LOOTBOX_SHOW_HIDE_DELEGATE> hide_lootbox_opening_scene = new();

    /// <summary>Has the scene bring the screen in.</summary>
    public static void load() => show_lootbox_opening_scene.raise?.Invoke();

    /// <summary>The scene calls this when it has gone dark, on both ways.</summary>
    /// <param name="on_ready">Shows the screen, as soon as the case is there.</param>
    public void on_faded_to_black(Action on_ready)
    {
        if (closing)
        {
            reset_state(destroy_cases: true);
            hide_lootbox_opening_scene.raise?.Invoke();
            return;
        }

        on_ready_to_show = on_ready;
        show_if_ready();
    }

    public void close()
    {
        last_purchase_currency = "";
        should_exit = false;
        closing = true;
        lootbox_open_closed_delegate.raise?.Invoke();
    }

    async Task setup()
    {
        on_ready_to_show = null;
        closing = ready_to_show = false;
        UTILITIES.hide_object(collect_button);
        UTILITIES.hide_object(buy_button_visibility);
        UTILITIES.hide_object(info_button);
        load();
        setup_sale();
        await add_cases();
        ready_to_show = true;
        show_if_ready();
    }

    void show_if_ready()
    {
        if (!ready_to_show || on_ready_to_show is not { } show)
            return;

        on_ready_to_show = null;
        show();
    }

    async Task add_cases()
    {
        var content = await BACKEND.api.Content.Get(new ContentRef<LOOTBOX_CONTENT>(lootbox_id));
        title.Text = F2P_UTILITIES.get_localized_string(content.get_default_name_text_id());
        case_animator.States = lootbox_id.Contains(RED_STAR_MARK, StringComparison.Ordinal) ? case_red_star_animator_controller : case_animator_controller;

        if (content.case_prefab != cached)
        {
            remove_cases();
            cached = content.case_prefab;
            ADDRESSABLE_CACHE.cache(cached, lootbox_id + ".prefab");

            foreach (var root in case_root_transforms)
                ADDRESSABLE_CACHE.instantiate(cached, root)?.Name = CASE_NAME;

            case_animator.Rebind();
        }

        UTILITIES.set_object_visible(info_button, content.show_info_button);

        UTILITIES.play_anim(case_animator, CLOSED_ANIM);
    }

    void remove_cases()
    {
        foreach (var root in case_root_transforms)
            root.destroy_children();

        ADDRESSABLE_CACHE.un_cache(cached);
        cached = "";
    }

    void reset_state(bool destroy_cases)
    {
        state = STATES.NONE;
        lootbox_id = "";
        shop_listing = null;
        case_to_open = null;

        if (destroy_cases)
            remove_cases();

        UTILITIES.hide_object(collect_button);
        reset_rewards();
    }
}
