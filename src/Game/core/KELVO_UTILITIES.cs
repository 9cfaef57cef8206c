namespace Kelvo.Game;

/// <summary>This game's own forms and limits.</summary>
public abstract partial class KELVO_UTILITIES : F2P_UTILITIES
{
    public const int MAX_HEADSTARTS_FROM_WINS = 3;
    public const long MAX_JACKPOT_FROM_WINS = 100_000;

    /// <summary>The game's page in a store; empty as long as it has none.</summary>
    public static readonly SHARED<string> store_page = new(() => "");

    public static void open_store_page() => open_url(store_page.value);

    /// <summary>Brings the scene that the object came with into the active one, so that it stays when its own is unloaded.</summary>
    public static void move_to_active_scene(Node obj) => obj.Root.MoveTo(ENGINE.world.Scenes.Active);
}
