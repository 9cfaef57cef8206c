/*
 * Fills the MORE_GAMES_ENTRY rows below this node when it is first enabled, from the list that a
 * subclass returns; without games, all rows stay hidden.
 */
namespace Kelvo.Game;

/// <summary>Shows the publisher's other games, as many as the scene has places for.</summary>
public class MORE_GAMES_MENU_CONTROLLER : Component
{
    bool inited;

    protected virtual MORE_GAMES_INFO_LIST? get_more_games() => null;

    protected override void OnEnabled()
    {
        if (inited)
            return;

        inited = true;
        var rows = Node.GetAllBelow<MORE_GAMES_ENTRY>(alsoInactive: true).ToArray();

        foreach (var row in rows)
            UTILITIES.hide_object(row);

        if (get_more_games() is not { games: [_, ..] } list)
            return;

        var num_games = Math.Min(list.get_num_games(), rows.Length);
        // One page is taken as already counted, so five games add four.
        Node.GetBelow<UIPages>(alsoInactive: true)!.numPages += num_games - 1;

        for (var i = 0; i < num_games; i++)
        {
            rows[i].init(list.get_game(i));
            UTILITIES.show_object(rows[i]);
        }
    }
}
