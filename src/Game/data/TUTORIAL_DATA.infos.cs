using System.Text.Json;

namespace Kelvo.Game;

public static partial class TUTORIAL_DATA
{
    public const string TUTORIAL_DATA_JSON_FILE = "stats/tutorial_data";

    /// <summary>In a text, it stands for the number that whoever shows the step gives.</summary>
    public const string REPLACE_WITH_VALUE_SYMBOL = "#";

    // The one step whose entry has another name.
    const string TUT19_KEY = "tut19_continue";

    static readonly SHARED<INFOS> infos = new(() => []);

    /// <summary>How a step is shown.</summary>
    public class INFO
    {
        public string header_ls_id = "";

        /// <summary>Without one the popup only points at something.</summary>
        public string body_ls_id = "";
        public bool dark_bg;

        /// <summary>Empty: the step counts as shown at once. Anything else: only when its popup has gone.</summary>
        public string delay_when_closing = "";
        public bool save_when_closing;
        public bool close_button;
    }

    /// <summary>One entry for each step, by its name in small letters.</summary>
    public class INFOS : Dictionary<string, INFO>;

    /// <summary>Reads how the steps are shown.</summary>
    public static void init() => load_infos(TUTORIAL_DATA_JSON_FILE);

    /// <summary>Steps that the file lacks are reported once, here, and shown without a text.</summary>
    public static void load_infos(string address)
    {
        const string ENDING = ".json";
        infos.value = [];

        try
        {
            if (ENGINE.world.Assets.Find(address, ENDING) is { } file)
                infos.value = WireJson.Read<INFOS>(File.ReadAllText(file)) ?? [];
        }
        catch (JsonException error)
        {
            GLOBAL.DEBUG_ERROR($"{address}{ENDING}: {error.Message}");
        }

        var missing = Enumerable.Range(0, NUM_TUTORIAL_IDS).Select(id => get_key((TUTORIAL_ID)id)).Where(key => !infos.value.ContainsKey(key)).ToArray();
        if (missing.Length > 0)
            GLOBAL.DEBUG_ERROR($"{address}{ENDING}: no entry for {string.Join(", ", missing)}; these steps have no text");
    }

    public static INFO get_info(TUTORIAL_ID id)
    {
        if (id is < 0 or >= TUTORIAL_ID.NUM_TUTORIAL_IDS)
        {
            GLOBAL.ASSERT_MESSAGE($"TUTORIAL_DATA ERROR id matching enum not found for id={id}");
            id = TUTORIAL_ID.TUT1_PLAY_CASHBUILDER;
        }

        return infos.value.GetValueOrDefault(get_key(id)) ?? new INFO();
    }

    /// <summary>The step's own name: the first and the last of the first steps have a second one.</summary>
    public static string get_name(TUTORIAL_ID id) => id switch
    {
        TUTORIAL_ID.FIRST_MAIN_TUTORIAL => nameof(TUTORIAL_ID.TUT0_WELCOME),
        TUTORIAL_ID.LAST_MAIN_TUTORIAL => nameof(TUTORIAL_ID.TUT19_PROWLER_CONTINUE),
        _ => id.ToString(),
    };

    static string get_key(TUTORIAL_ID id) =>
        id == TUTORIAL_ID.TUT19_PROWLER_CONTINUE ? TUT19_KEY : get_name(id).ToLowerInvariant();
}
