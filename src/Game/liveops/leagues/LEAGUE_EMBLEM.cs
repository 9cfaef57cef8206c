using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>The emblem of a league; nothing for players who have never been in one.</summary>
public class LEAGUE_EMBLEM : Component
{
    public LEAGUE_EMBLEMS_SO league_emblems_so = null!;
    public Image emblem = null!;

    /// <summary>Has the colour of the emblem's gem.</summary>
    public Box? ground;

    public void show_league(int tier)
    {
        var look = league_emblems_so.leagues.ElementAtOrDefault(tier);
        Node.SetActive(look != null);

        if (look == null)
            return;

        emblem.Picture = look.emblem;
        ground?.Style = look.ground;
    }
}

/// <summary>How the leagues look, the lowest first.</summary>
public class LEAGUE_EMBLEMS_SO
{
    public LOOK[] leagues = [];

    public class LOOK
    {
        public Picture emblem = null!;

        /// <summary>The style of the box behind it.</summary>
        public string ground = "";
    }
}
