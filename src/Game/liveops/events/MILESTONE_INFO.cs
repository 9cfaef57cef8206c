/*
 * Opens a popup that explains how a milestone is scored. init keeps the view; info_button_pressed
 * turns its rules into pairs of text and value and raises the signal with them, the event's body
 * text and its looks.
 */
using Kelvo.Engine.Drawing.Pictures;
using SkiaSharp;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Game;

public delegate void MILESTONE_SCORING_POPUP_SHOW_DELEGATE(MILESTONE_SCORING_POPUP_PARAMS options);

/// <param name="scoring">What counts, and how much.</param>
public sealed record MILESTONE_SCORING_POPUP_PARAMS(
    string title, string body, IReadOnlyList<(string text, string value)> scoring, Picture? icon, SKColor glow_colour);

/// <summary>Tells how a milestone counts.</summary>
public class MILESTONE_INFO : Component
{
    const string LOCALISATION_INFO_TITLE = "EVENT_GENERIC_INFO_ABOUT_TITLE";

    EVENT_VIEW? event_view;

    public static readonly SIGNAL<MILESTONE_SCORING_POPUP_SHOW_DELEGATE> show_or_hide_milestone_info_popup = new();

    public void init(EVENT_VIEW view) => event_view = view;

    public void info_button_pressed()
    {
        // Before init there is nothing to explain, so a press does nothing.
        if (event_view == null)
            return;

        // Rules without a text_ls are left out of the popup. The query runs only when it is spread
        // into the list below, and each value goes into the text of value_ls as its argument.
        var scoring = from each in MILESTONE_MANAGER.get_rules(event_view.allPhases[DEFAULT_PHASE])
                      where each.rule.text_ls != ""
                      select (F2P_UTILITIES.get_localized_string(each.rule.text_ls), F2P_UTILITIES.get_localized_string(each.rule.value_ls, [each.value]));

        show_or_hide_milestone_info_popup.raise?.Invoke(new(
            F2P_UTILITIES.get_localized_string(LOCALISATION_INFO_TITLE),
            MILESTONE_MANAGER.get_localised_string_for_event(event_view, LOCALISATION_SUFFIX_BODY),
            [.. scoring],
            MILESTONE_MANAGER.get_assets(event_view).icon,
            MILESTONE_MANAGER.get_look(event_view, row => row.about_glow_colour)));
    }
}
