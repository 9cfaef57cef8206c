namespace Kelvo.Game;

/// <summary>What the menus do in one of their states. See the table in MENUS_SCENE.table.cs.</summary>
public sealed class MENUS_STATE(MENUS_SCENE.STATE state)
{
    public MENUS_SCENE.STATE state { get; } = state;

    /// <summary>Without them the screen covers everything.</summary>
    public bool has_bars { get; init; } = true;

    /// <summary>It lies before a calm ground in place of the city, as lists do.</summary>
    public bool is_calm { get; init; }

    /// <summary>Which tab of the bottom bar is lit; with <see cref="MENUS_SCENE.STATE.INVALID"/> none. Without a tab of its own, the last one stays.</summary>
    public MENUS_SCENE.STATE tab { get; init; } = state;

    /// <summary>Where the top bar's back button leads if the player has come from nowhere. It stands there only where this is set.</summary>
    public MENUS_SCENE.STATE back_state { get; init; }

    /// <summary>Where the player gets back to from a sequence that has covered this state.</summary>
    public MENUS_SCENE.STATE return_state { get; init; } = state;

    /// <summary>The round after which the menus open here.</summary>
    public GAMEPLAY_DATA.GAME_TYPE opens_after { get; init; }

    /// <summary>Each time that the screen has been shown.</summary>
    public Action<MENUS_SCENE>? entered { get; init; }

    /// <summary>For states that the player reaches through a moment of darkness: what happens in it.</summary>
    public Action<MENUS_SCENE>? when_black { get; init; }
}
