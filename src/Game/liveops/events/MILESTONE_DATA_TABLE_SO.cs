using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Text;
using SkiaSharp;

namespace Kelvo.Game;

/// <summary>How each live event is presented.</summary>
public class MILESTONE_DATA_TABLE_SO
{
    public MILESTONE_ASSETS[] milestone_assets = [];

    /// <summary>For events that are not in the table, which are not shown among the events, and for looks that a row leaves out.</summary>
    public MILESTONE_ASSETS default_assets = new();

    /// <summary>So long before it begins an event is announced.</summary>
    public long default_preview_minutes;

    /// <summary>So long after its end it can still be looked at.</summary>
    public long default_review_minutes;

    /// <summary>What the button of a running event does, besides leading home.</summary>
    public enum EVENT_ACTION
    {
        NONE,
        SHOW_BUY_ENERGY,
    }

    public MILESTONE_ASSETS get_assets(string id) => Array.Find(milestone_assets, assets => assets.key_string == id) ?? default_assets;

    /// <summary>What an event has of its own, or else what all have.</summary>
    public T get_look<T>(string id, Func<MILESTONE_ASSETS, T?> look) =>
        look(get_assets(id)) is { } own && !own.Equals(default(T)) ? own : look(default_assets)!;

    public class MILESTONE_ASSETS
    {
        public string key_string = "";

        /// <summary>It is shown among the events.</summary>
        public bool is_event;

        /// <summary>Its row leads to the milestones, and is there only for players who have those.</summary>
        public bool is_milestone;

        /// <summary>It is listed only while it runs.</summary>
        public bool hide_event_if_inactive;

        /// <summary>There is a place for its board, which stays empty unless its players are ranked.</summary>
        public bool can_show_leaderboard;

        /// <summary>Its players are ranked.</summary>
        public bool can_show_rankings;

        /// <summary>Who is how good is told only when it is over.</summary>
        public bool hide_leaderboard_if_active;

        public Picture? icon;

        /// <summary>The colours behind it.</summary>
        public Picture? scene;

        /// <summary>Its picture in the list of events.</summary>
        public EVENT_VISUAL_ITEM? event_visual_prefab;

        /// <summary>Its card among the milestones.</summary>
        public MILESTONE_PAGE? page_prefab;

        /// <summary>The style of its name in that list.</summary>
        public string? event_header_material;
        public Picture? event_header_info_icon;

        /// <summary>What stands above and below its steps.</summary>
        public MILESTONE_DETAIL_HEADER? header_variant_prefab;
        public Node? footer_variant_prefab;

        /// <summary>The light behind its emblem where it is explained.</summary>
        public SKColor about_glow_colour;

        /// <summary>Who stands for a milestone.</summary>
        public Picture? prowler;

        /// <summary>Some of what a milestone gives.</summary>
        public SLOT[] slots = [];

        /// <summary>Where the player gets on with a milestone.</summary>
        public STABLE_ENUM<MENUS_SCENE.STATE> go_button_state;

        /// <summary>Which round is pointed out there; none is whichever is due.</summary>
        public STABLE_ENUM<MAIN_MENU.HIGHLIGHT_GAME_MODE> go_round;

        public STABLE_ENUM<EVENT_ACTION> event_action;
    }

    public class SLOT
    {
        public Picture? picture;
        public LocalisedText text = null!;
    }
}
