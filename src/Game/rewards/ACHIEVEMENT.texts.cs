namespace Kelvo.Game;

/// <remarks>What the player reads of a goal. A goal with nothing left to reach has no texts.</remarks>
public partial class ACHIEVEMENT
{
    // Placeholders in the texts.
    const string REPLACE_WITH_VALUE_SYMBOL = "#";
    const string REPLACE_WITH_CURRENCY_SPRITE_SYMBOL = "CASH_SYMBOL";

    public string get_name() => get_text(content.name_text_id);

    public string get_description() => get_text(content.description_text_id);

    public string get_progress_label_text() => get_objective() is { } objective ? $"{to_text(get_progress())}/{to_text(objective)}" : "";

    string get_text(string text_id) => get_objective() is { } objective
        ? F2P_UTILITIES.get_localized_string(F2P_UTILITIES.get_text_id_for(objective, text_id), [objective])
            .Replace(REPLACE_WITH_VALUE_SYMBOL, to_text(objective))
            .Replace(REPLACE_WITH_CURRENCY_SPRITE_SYMBOL, F2P_UTILITIES.IN_GAME_CURRENCY_SPRITE_SYMBOL)
        : "";

    static string to_text(long number) => BASE_UTILITIES.get_string_with_thousand_separators(number);
}
