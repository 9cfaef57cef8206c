using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Raises a prowler by one level or by many at once, up to the player's own.</summary>
public partial class PROWLER_LEVELLING : MENU_SCREEN_WITH_MENU_BARS
{
    const string LVL_TEXT = "LVL ";
    const string AFFORDABLE_ANIM = "Gold";
    const string TOO_DEAR_ANIM = "Blue";

    /// <summary>The level that is meant, and the highest one.</summary>
    const string NEW_LEVEL_FORMAT = "{0}<size=40%><color=#CFC4FF> /{1}";

    public PROWLER_CONTENT_SO prowler_content_so = null!;
    public Image room = null!;
    public CrossFade prowler_image = null!;
    public Label prowler_name = null!;
    public Label current_level_label = null!;
    public Label power_label = null!;

    /// <summary>What the chosen level adds to it. There only while it does.</summary>
    public Label power_gain_label = null!;

    public Label hint_label = null!;

    /// <summary>{0}: the highest level that the player can pay for.</summary>
    public LocalisedText choose_level_ls = null!;

    /// <summary>{0}: the next level.</summary>
    public LocalisedText out_of_reach_ls = null!;
    public LocalisedText max_reached_ls = null!;

    public Label upgrade_level_label = null!;
    public BASE_BUTTON minus_button = null!;
    public BASE_BUTTON plus_button = null!;

    public Label cash_cost_label = null!;
    public Label xp_cost_label = null!;
    public Label prowler_xp_label = null!;
    public Node xp_icon = null!;

    /// <summary>{0}: the player's prowler XP.</summary>
    public LocalisedText prowler_xp_ls = null!;
    public BASE_BUTTON apply_button = null!;

    /// <summary>What the player has chosen. It stays while something else covers the screen, such as a case that was bought for it.</summary>
    PROWLER_LEVELS_PURCHASE? levels;

    /// <summary>From the press until the celebration has covered the screen. Meanwhile the screen stays as it was.</summary>
    bool is_levelling_up;

    /// <summary>The levels have been bought.</summary>
    public static readonly SIGNAL<Action<PROWLER_LEVELS_PURCHASE>> prowler_levelling_apply_button_delegate = new();

    /// <summary>The highest level to which the prowler can be raised now, whatever the player can pay; 0 when there is none.</summary>
    public static int get_can_level_up(string prowler_id) =>
        PROWLER_COLLECTION_MANAGER.get().get_prowler(prowler_id) is { } prowler && prowler.level < get_max_level(prowler) ? get_max_level(prowler) : 0;

    public static int get_max_xp_level_can_afford(string prowler_id)
    {
        var collection = PROWLER_COLLECTION_MANAGER.get();
        return collection.prowler_is_in_collection(prowler_id) ? collection.get_game_max_levels() : 0;
    }

    /// <summary>Before the screen is shown.</summary>
    /// <param name="cash_display">Shows the cash that pays for a level, also in the lesson about it.</param>
    public void init(string prowler_id, Canvas cash_display)
    {
        var prowler = PROWLER_COLLECTION_MANAGER.get().get_prowler(prowler_id)!;
        var look = prowler_content_so.find(prowler_id);
        room.Picture = look?.room;
        prowler_image.Picture = prowler_image.From = look?.prowle_collection_big_sprite;
        prowler_image.To = look?.glance_sprite;
        prowler_name.Text = PROWLER_CONTENT_MANAGER.get().get_prowler_content(prowler_id).nickname;
        levels = new(prowler, prowler.level);
        lesson_of_apply_button.add_extra_highlight_canvas(cash_display);
        lesson_of_apply_button.add_extra_disable_graphic_raycasters(cash_display);
    }

    public void minus_level_button_pressed() => choose_level(levels!.new_level - 1);

    public void plus_level_button_pressed()
    {
        choose_level(levels!.new_level + 1);
        continue_lesson();
    }

    public void apply_button_pressed()
    {
        if (is_levelling_up || levels is not { is_empty: false })
            return;

        PROWLER_LESSONS.dismiss(lesson_of_apply_button);

        if (levels.is_affordable)
            World.MainThread.Forget(levelup_prowler(levels));
        else
            levels.offer_more(on_done: update_scene_details);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        KELVO_SAVE_MANAGER.subscribed_values_updated.listen(this, update_scene_details);
        PROWLER_COLLECTION_MANAGER.collection_updated.listen(this, update_scene_details);
        update_scene_details();
    }

    protected override void OnDisabled()
    {
        is_levelling_up = false;
        end_lessons();
        base.OnDisabled();
    }

    static int get_max_level(COLLECTED_PROWLER prowler) =>
        Math.Max(prowler.level, Math.Min(KELVO_SAVE_MANAGER.get().player_level, get_max_xp_level_can_afford(prowler.id)));

    void choose_level(int level)
    {
        var prowler = levels!.prowler;
        levels = new(prowler, Math.Clamp(level, prowler.level, get_max_level(prowler)));
        show_levels(levels);
    }

    // Both the wallet and the prowler may have changed.
    void update_scene_details()
    {
        if (levels != null && !is_levelling_up)
            choose_level(levels.new_level);
    }

    void show_levels(PROWLER_LEVELS_PURCHASE chosen)
    {
        var prowler = chosen.prowler;
        var max_level = get_max_level(prowler);
        current_level_label.Text = $"{LVL_TEXT}{chosen.old_level}";
        show_power(prowler, chosen.new_level);
        var level_in_reach = PROWLER_LEVELS_PURCHASE.get_level_in_reach(prowler, max_level);
        hint_label.Text = get_hint(chosen.old_level, level_in_reach, max_level);
        upgrade_level_label.Text = string.Format(NEW_LEVEL_FORMAT, chosen.new_level, max_level);
        show_slider(chosen, level_in_reach, max_level);

        cash_cost_label.Text = chosen.cash_text;
        xp_cost_label.Text = chosen.xp_text;
        prowler_xp_ls.Arguments = [KELVO_SAVE_MANAGER.get().prowler_xp];
        prowler_xp_label.Text = prowler_xp_ls.Text;

        minus_button.Interactable = chosen.new_level > chosen.old_level;
        plus_button.Interactable = chosen.new_level < max_level;
        apply_button.Interactable = !chosen.is_empty;
        UTILITIES.play_anim(apply_button.Node.Get<Animator>()!, chosen.is_affordable ? AFFORDABLE_ANIM : TOO_DEAR_ANIM);
    }

    string get_hint(int old_level, int level_in_reach, int max_level)
    {
        if (old_level >= max_level)
            return max_reached_ls.Text;

        choose_level_ls.Arguments = [level_in_reach];
        out_of_reach_ls.Arguments = [old_level + 1];
        return (level_in_reach > old_level ? choose_level_ls : out_of_reach_ls).Text;
    }

    void show_power(COLLECTED_PROWLER prowler, int new_level)
    {
        var power = get_power_at(prowler.level);
        var gain = get_power_at(new_level) - power;
        power_label.Text = UTILITIES.get_string_with_thousand_separators(power);
        power_gain_label.Text = $"+{UTILITIES.get_string_with_thousand_separators(gain)}";
        UTILITIES.set_object_visible(power_gain_label.Node.Parent!, gain > 0);

        int get_power_at(int level) => PROWLER_COLLECTION_MANAGER.get().get_prowler_power_value(level, prowler.stars, prowler.red_stars);
    }

    async Task levelup_prowler(PROWLER_LEVELS_PURCHASE chosen)
    {
        is_levelling_up = true;
        parent_scene?.disable_all_interaction();
        var succeeded = false;

        try
        {
            succeeded = await chosen.buy();
        }
        finally
        {
            if (!succeeded)
                show_how_things_stand();
        }

        if (succeeded)
            prowler_levelling_apply_button_delegate.raise?.Invoke(chosen);
    }

    void show_how_things_stand()
    {
        is_levelling_up = false;
        update_scene_details();
        BACKEND.api.Inventory.Refresh();
        parent_scene?.enable_all_interaction();
    }
}
