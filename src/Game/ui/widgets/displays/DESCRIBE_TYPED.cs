namespace Kelvo.Game;

/// <summary>Prowler pieces look different from everything else: this tile has one of each kind and shows the one that fits.</summary>
public class DESCRIBE_TYPED : DESCRIBE
{
    public DESCRIBE default_describe = null!;
    public DESCRIBE prowler_piece_describe = null!;

    public override void setup(IDESCRIBABLE_CONTENT? content, Action? on_complete = null, long amount = 0, string? name_override = null)
    {
        var is_piece = content?.content_object?.Id.Contains(CURRENCIES.TYPE_PROWLER_PIECES, StringComparison.Ordinal) == true;
        reset(about_to_setup: false);

        var chosen = is_piece ? prowler_piece_describe : default_describe;
        if (custom_cash_scale_factor is { } factor)
            chosen.set_custom_cash_scale_factor(factor);

        chosen.setup(content, on_complete, amount, name_override);
        UTILITIES.set_object_visible(default_describe, !is_piece);
        UTILITIES.set_object_visible(prowler_piece_describe, is_piece);
    }

    public override void reset(bool about_to_setup)
    {
        base.reset(about_to_setup);
        default_describe.reset(about_to_setup);
        prowler_piece_describe.reset(about_to_setup);
    }

    /// <summary>For callers whose amounts count the stage in.</summary>
    public void dont_double_scale_cash() => default_describe.scale_cash = false;
}
