using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A tile that shows any item or currency: its picture, its name and how much of it there is.</summary>
public partial class DESCRIBE : CHAIN_SETUP_WITH_DESCRIBABLE
{
    /// <summary>Seen while the content is on its way.</summary>
    public Node? loading;
    public Label? amount_tmp;

    /// <summary>The place for the picture, which is scaled to it; the tile itself if there is none.</summary>
    public Node? visual_parent;
    public Label? name_tmp;
    public string prefix = GLOBAL.TIMES_STRING;

    /// <summary>Stand in the scene only so that designers see something.</summary>
    public Node[] remove_at_runtime = [];
    public int hide_amount_if_less_or_equal_to = 1;

    /// <summary>From this amount on the short form is written.</summary>
    public long min_amount_for_suffix = 10_000;

    protected float? custom_cash_scale_factor;

    IDESCRIBABLE_CONTENT? describe;
    Node? instantiated;
    bool amount_tmp_visible;

    /// <summary>Cash is worth more on later stages. Off for amounts that count that in.</summary>
    public bool scale_cash { get; set; } = true;

    public ContentObject? describable_content => describe?.content_object;

    public bool game_object_instantiated => GLOBAL.PTR_IS_VALID(instantiated);

    /// <param name="on_complete">Called when everything is shown, or nothing could be.</param>
    public virtual void setup(IDESCRIBABLE_CONTENT? content, Action? on_complete = null, long amount = 0, string? name_override = null)
    {
        reset(about_to_setup: true);
        init_setup_components(content);
        describe = content;

        var scaled_amount = scale(amount, describable_content?.Id);
        show_amount(scaled_amount);
        show_name(name_override ?? get_name(content, scaled_amount));
        show_visual(scaled_amount);

        set_loading_visibility(false);
        on_complete?.Invoke();
    }

    public virtual void reset(bool about_to_setup)
    {
        cancel_requests();
        instantiated?.Destroy();
        instantiated = null;
        ADDRESSABLE_CACHE.un_cache(describe?.get_default_visual());
        describe = null;
        set_loading_visibility(about_to_setup);

        if (!about_to_setup)
            init_setup_components(null);
    }

    public void set_loading_visibility(bool visible)
    {
        if (loading != null)
            UTILITIES.set_object_visible(loading, visible);
    }

    public void set_custom_cash_scale_factor(float factor) => custom_cash_scale_factor = factor;

    public void set_visual_visible(bool visible)
    {
        instantiated?.SetActive(visible);
        amount_tmp?.Node.SetActive(visible && amount_tmp_visible);
    }

    protected override void OnCreated()
    {
        foreach (var obj in remove_at_runtime)
            obj.Destroy();
    }

    protected override void OnDestroyed() => reset(about_to_setup: false);

    internal static string get_name(IDESCRIBABLE_CONTENT? content, long amount) =>
        F2P_UTILITIES.get_localized_string(F2P_UTILITIES.get_text_id_for(amount, content?.get_default_name_text_id() ?? ""));

    protected long scale(long amount, string? content_id)
    {
        if (!scale_cash || content_id == null)
            return amount;

        var factor = custom_cash_scale_factor ?? (SAVE_MANAGER.is_valid ? KELVO_SAVE_MANAGER.get().stage_cash_scale_factor : 1);
        return CURRENCIES.get_reward_amount(content_id, amount, factor);
    }

    void show_amount(long amount)
    {
        amount_tmp_visible = describe != null && amount > hide_amount_if_less_or_equal_to;

        if (amount_tmp == null)
            return;

        amount_tmp.Text = describe is DESCRIBABLE_ITEM_CONTENT { amount_override_text_id: not "" } item
            ? F2P_UTILITIES.get_localized_string(item.amount_override_text_id.ToUpperInvariant())
            : KELVO_UTILITIES.get_number_with_commas_and_suffix_if_min_value_or_more(amount, min_amount_for_suffix, prefix);
        UTILITIES.set_object_visible(amount_tmp, amount_tmp_visible);
    }

    void show_name(string name)
    {
        if (name_tmp == null)
            return;

        name_tmp.Text = name;
        UTILITIES.set_object_visible(name_tmp, describe != null);
    }

    void show_visual(long amount)
    {
        if (describe?.get_default_visual() is not { Length: > 0 } visual)
            return;

        var parent = visual_parent ?? Node;
        instantiated = ADDRESSABLE_CACHE.cache(visual, describe.content_object!.Id)?.instantiate(parent);

        if (instantiated == null)
        {
            GLOBAL.DEBUG_ERROR($" {Node.Name} Failed to load get_default_visual for '{describe.content_object!.Id}'");
            return;
        }

        instantiated.SiblingIndex = 0;
        fit(instantiated.Placement, parent.Placement);

        // Some pictures have a place of their own for the amount.
        if (amount > 0 && instantiated.GetBelow<Label>() is { } amount_label)
        {
            amount_label.Text = UTILITIES.to_string(amount);
            UTILITIES.hide_object_if_not_null(amount_tmp);
        }
    }

    static void fit(Placement visual, Placement place)
    {
        var ratio = place.Size / visual.Size;
        var scale = Math.Min(ratio.X, ratio.Y);

        if (float.IsNormal(scale))
            visual.Scale = new(scale);
    }
}
