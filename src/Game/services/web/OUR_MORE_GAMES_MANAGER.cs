using System.Collections;
using System.Text.Json;

namespace Kelvo.Game;

public delegate void NEW_GAMES_AVAILABLE_DELEGATE();

/// <summary>Looks once whether the publisher has other games than those that are known. Without an address there is nowhere to look.</summary>
public class OUR_MORE_GAMES_MANAGER : Component
{
    /// <summary>Where the list lies. The time follows it, so that nobody answers with an old one.</summary>
    public static readonly SHARED<string> MORE_GAMES_URL = new(() => "");

    public static readonly SIGNAL<NEW_GAMES_AVAILABLE_DELEGATE> new_games_available_delegate = new() { may_go_unheard = true };

    static readonly SHARED<OUR_MORE_GAMES_MANAGER?> singleton = new();

    public static OUR_MORE_GAMES_MANAGER get() => singleton.obj;

    /// <typeparam name="T">Chooses among the games, and keeps the list.</typeparam>
    public static void init<T>() where T : OUR_MORE_GAMES_MANAGER, new()
    {
        if (singleton.is_valid)
            return;

        singleton.value = UTILITIES.create_kept_component<T>();

        if (MORE_GAMES_URL.value != "")
            singleton.value.StartRoutine(singleton.value.download());
    }

    public virtual MORE_GAMES_INFO_LIST? get_more_games() => null;

    protected virtual bool can_add_new_game(MORE_GAMES_INFO game) => false;

    protected virtual void set_more_games(MORE_GAMES_INFO_LIST list)
    {
    }

    IEnumerator download()
    {
        var answer = WEB.ask(HttpMethod.Get, MORE_GAMES_URL.value + BASE_UTILITIES.get_current_epoch());
        yield return answer;

        if (answer.Result.is_error || read(answer.Result.text) is not { } games)
            yield break;

        var more_games = new MORE_GAMES_INFO_LIST { games = [.. games.Where(can_add_new_game)] };

        if (is_known(more_games))
            yield break;

        set_more_games(more_games);
        new_games_available_delegate.raise?.Invoke();
    }

    static IEnumerable<MORE_GAMES_INFO>? read(string text)
    {
        try
        {
            // A list from the web may hold anything, or nothing.
            return WireJson.Read<MORE_GAMES_INFO_LIST>(text)?.games?.Where(game => game is { name: not null, image: not null, google: not null });
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Only their names count.</summary>
    bool is_known(MORE_GAMES_INFO_LIST list) =>
        get_more_games() is { } kept && kept.get_num_games() == list.get_num_games()
        && list.games.TrueForAll(game => kept.games.Exists(known => known.name == game.name));
}
