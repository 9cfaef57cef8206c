/*
 * Hangs the features on the steps where they open and decides where a press on the map leads.
 * place_features runs when the map is set up and registers a feature with its step, so a press on
 * the step acts like one on the feature itself. Stages lead to their page, locked features to a
 * popup, and what is already open leads back to the main menu.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>What opens besides the stages, and what a press on any place of the way does.</remarks>
public partial class MAP
{
    public ONE_QUESTION_SHOOTOUT_SO one_question_shootout_so = null!;
    public FEATURE[] features = [];
    public LocalisedText feature_locked_popup_ok_ls = null!;

    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_or_hide_generic_popup = new();

    int get_feature_unlock_level(FEATURE.ID id) => id switch
    {
        FEATURE.ID.LEAGUES => LEADERBOARDS_MANAGER.get().min_level,
        FEATURE.ID.MILESTONES => MILESTONE_MANAGER.get().unlock_milestone_level,
        FEATURE.ID.ONE_QUESTION_SHOOTOUT => one_question_shootout_so.button_unlock_level,
        FEATURE.ID.RED_STARS => PROWLER_COLLECTION_MANAGER.get().unlock_red_star_level,
        FEATURE.ID.BATTLE_PASS => BATTLE_PASS_MANAGER.get().battle_pass_unlock_level,
        _ => BASE_UTILITIES.UNHANDLED(id, STAGE_TABLE.INITIAL_LEVEL),
    };

    /// <summary>They hang below the step of their level, where the server says that this is.</summary>
    void place_features(int shown_level)
    {
        // If two features share a level, both hang below its step, but the earlier one in this
        // array is registered there and answers presses on the step.
        foreach (var feature in features)
        {
            UTILITIES.set_object_visible(feature, feature.can_be_unlocked());

            // Hidden features must not occupy a step, or its presses would go to something that
            // the player cannot see.
            if (feature.hidden)
                continue;

            var unlock_level = get_feature_unlock_level(feature.id);
            var step = map_stages.get_level_step(unlock_level);
            feature.Node.SetParent(step.Node);
            // During a level-up, shown_level is one below the player's level. A feature that opens
            // at 12 is thus still locked when the player has just reached 12, and is unlocked
            // after the walk.
            feature.set_locked_state(shown_level < unlock_level);

            // A stage is more important than what else its level brings.
            step.unlockable ??= feature;
        }
    }

    void on_unlockable_button_pressed(UNLOCKABLE unlockable)
    {
        // Stages are not checked for their level, so a locked one can be looked at too.
        if (unlockable is STAGE stage)
        {
            transition_to_stage_select(stage.stage_id);
            F2P_ANALYTICS_MANAGER.log_event("mapStageButtonPressed", new() { ["stageName"] = $"{stage.stage_id}" });
        }
        else if (unlockable is FEATURE feature && player_level < get_feature_unlock_level(feature.id))
        {
            show_locked_feature_popup(feature);
        }
        else
        {
            close_and_force_main_menu();
        }
    }

    void level_step_button_pressed(LEVEL_STEP step)
    {
        // Comes before the level check, so the tooltip is left for steps where nothing opens.
        if (step.unlockable != null)
            on_unlockable_button_pressed(step.unlockable);
        else if (player_level < step.level)
            show_tooltip(step);
        else
            close_and_force_main_menu();
    }

    void show_locked_feature_popup(FEATURE feature)
    {
        // Must be set before the body is turned into a string below, as the text names the level.
        feature.locked_popup_body_ls.Arguments = [get_feature_unlock_level(feature.id)];
        show_or_hide_generic_popup.raise?.Invoke(new()
        {
            title = $"{feature.locked_popup_header_ls}",
            body = $"{feature.locked_popup_body_ls}",
            ok_text = $"{feature_locked_popup_ok_ls}",
        });
    }
}
