/*
 * Lists the spare pieces and turns them into one currency through a cloud call that starts when
 * the popup shows. Inventory updates are paused first, so the list and the rest of the game keep
 * the old numbers meanwhile. Claiming waits for the reply, logs an event if it succeeded, resumes
 * the updates and hides the popup; disabling the popup resumes them as well. The conversion
 * content must have been set before show is called.
 */
namespace Kelvo.Game;

/// <summary>
/// Shows the pieces of prowlers that have all their stars, and what they are turned into. The cloud service does that as soon as
/// the popup shows; until the player has claimed it, the rest of the game keeps showing what was there before.
/// </summary>
public class EXCESS_PIECE_CONVERSION_POPUP : F2P_POPUP
{
    const string CONVERSION_EVENT = "excessPiecesConversion";
    const int NUM_PROWLERS_IN_EVENT = 15;

    /// <summary>Shows the pieces of one prowler.</summary>
    public Node excess_pieces_slot_prefab = null!;
    public Node excess_pieces_content = null!;
    public DYNAMIC_LAYOUT_GRID excess_pieces_layout = null!;
    public BASE_BUTTON claim_button = null!;

    /// <summary>What all of them are worth.</summary>
    public DESCRIBE converted = null!;

    static readonly SHARED<EXCESS_PIECE_CONVERSION_CONTENT?> content = new();

    List<SPARE_PIECES> spare_pieces = [];
    /// <summary>
    /// Also serves as the sign that updates are paused: it is set right after the pause and cleared
    /// with the resume.
    /// </summary>
    Task<GENERIC_RESPONSE>? convert_excess_pieces_task;

    /// <summary>What a piece is worth. The menus load it.</summary>
    public static EXCESS_PIECE_CONVERSION_CONTENT? excess_piece_conversion_content
    {
        get => content.value;
        set => content.value = value;
    }

    /// <summary>
    /// Widened to long before multiplying, so a large number of pieces does not overflow an int.
    /// </summary>
    long total => spare_pieces.Sum(spare => (long)spare.pieces * excess_piece_conversion_content!.conversion_multiplier);

    public override void show()
    {
        base.show();
        // Must come before the call, or an update caused by the conversion could empty the
        // collection before init reads it.
        BACKEND_MANAGER.get().pause_inventory_subscription_updates();
        convert_excess_pieces_task = convert_excess_pieces_async();
        init();
    }

    public void claim_button_pressed() => World.MainThread.Forget(claim());

    protected override void OnDisabled()
    {
        // Covers a popup that goes away unclaimed. After a claim the task is already null and this
        // does nothing.
        stop_converting();
        base.OnDisabled();
    }

    static Task<GENERIC_RESPONSE> convert_excess_pieces_async() => RETRY_ENDPOINT.call(
        new KelvoMicroserviceClient().convert_excess_pieces, new VOID_PARAMETER(), nameof(KelvoMicroserviceClient.convert_excess_pieces));

    void init()
    {
        var collection = PROWLER_COLLECTION_MANAGER.get();
        // A snapshot from before the conversion; the slots, the total and the event all use it.
        spare_pieces =
        [
            .. from prowler in collection.get_collected_prowlers()
               let info = collection.get_prowler_advance_info(prowler.id)
               where info.has_excess_pieces
               select new SPARE_PIECES(prowler.id, info.pieces_owned),
        ];

        claim_button.Interactable = true;
        claim_button.reset_anim_state();
        // Slots of an earlier showing would otherwise stay beside the new ones.
        excess_pieces_content.destroy_children();

        foreach (var (prowler_id, pieces) in spare_pieces)
        {
            var pieces_id = PROWLER_CONTENT_MANAGER.get().get_prowler_pieces_id(prowler_id);
            var slot = UTILITIES.create_instance(excess_pieces_slot_prefab, excess_pieces_content);
            slot.GetBelow<DESCRIBE>()!.setup_with_ref(new ContentRef<CurrencyContent>(pieces_id), amount: pieces);
        }

        excess_pieces_layout.apply_layout();
        converted.setup_with_ref(excess_piece_conversion_content!.conversion_currency, amount: total);
    }

    async Task claim()
    {
        if (convert_excess_pieces_task == null)
            return;

        // Keeps the player from claiming again while the reply is awaited.
        claim_button.Interactable = false;

        // Whether the call succeeds, is refused or throws, the updates resume and the popup
        // closes. The event is sent on success alone.
        try
        {
            if ((await convert_excess_pieces_task).success)
                send_analytics_event();
        }
        finally
        {
            stop_converting();
            hide();
        }
    }

    /// <summary>From now on the game shows what the player really has.</summary>
    void stop_converting()
    {
        // Lets claim and OnDisabled both call this while each pause is resumed once.
        if (convert_excess_pieces_task == null)
            return;

        convert_excess_pieces_task = null;
        BACKEND_MANAGER.get().resume_inventory_subscription_updates();
    }

    void send_analytics_event()
    {
        var currency_id = excess_piece_conversion_content!.conversion_currency.Id;
        // The id must contain a dot, as it is cut at the last one: "a.b.c" gives "a.b" and ".c".
        var dot = currency_id.LastIndexOf(GLOBAL.DOT_STRING, StringComparison.Ordinal);
        // A total too large for an int is sent as the largest int.
        var values = new Dictionary<string, object>
        {
            ["receivedType"] = $"{BASE_UTILITIES.get_suffix(currency_id[..dot], GLOBAL.DOT_STRING)}{currency_id[dot..]}",
            ["receivedAmount"] = int.CreateSaturating(total),
        };

        // Writes all 15 pairs. With two prowlers, pairs 3 to 15 come from an empty default, whose
        // null id is replaced by "" and whose pieces are 0. Prowlers after the fifteenth are not
        // named, though the total includes them.
        for (var i = 0; i < NUM_PROWLERS_IN_EVENT; i++)
        {
            var spare = spare_pieces.ElementAtOrDefault(i);
            values[$"prowler{i + 1}Name"] = BASE_UTILITIES.get_suffix(spare.prowler_id ?? "", GLOBAL.DOT_STRING);
            values[$"prowler{i + 1}Pieces"] = spare.pieces;
        }

        F2P_ANALYTICS_MANAGER.log_event(CONVERSION_EVENT, values);
    }

    readonly record struct SPARE_PIECES(string prowler_id, int pieces);
}
