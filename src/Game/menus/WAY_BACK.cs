using static Kelvo.Game.MENUS_SCENE;

namespace Kelvo.Game;

/// <summary>The places through which the player has come. Back leads to the one before, whichever that was, and home in the end.</summary>
public sealed class WAY_BACK
{
    /// <summary>The last one is where the player is.</summary>
    readonly List<STATE> places = [];

    public STATE place_before => places is [.., var before, _] ? before : STATE.MAIN_MENU;

    public bool has_place_before => places.Count > 1;

    /// <summary>Whoever chooses a tab begins there.</summary>
    public void begin_anew() => places.Clear();

    public void add(STATE place)
    {
        // Who comes to a place twice has gone in a circle, and wants out of it.
        var index = place == STATE.MAIN_MENU ? 0 : places.IndexOf(place);

        if (index >= 0)
            places.RemoveRange(index, places.Count - index);

        places.Add(place);
    }
}
