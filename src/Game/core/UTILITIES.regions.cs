using System.Globalization;

namespace Kelvo.Game;

/// <remarks>Read afresh each time: players can change the region of their system while the game runs.</remarks>
public partial class UTILITIES
{
    static string device_region => ENGINE.world.Host.Locale.Region;

    public static REGION_CODE get_current_region() => device_region switch
    {
        GLOBAL.REGION_GB_STRING => REGION_CODE.REGION_UK,
        GLOBAL.REGION_US_STRING => REGION_CODE.REGION_US,
        GLOBAL.REGION_IE_STRING => REGION_CODE.REGION_IE,
        GLOBAL.REGION_AU_STRING => REGION_CODE.REGION_AU,
        GLOBAL.REGION_NZ_STRING => REGION_CODE.REGION_NZ,
        _ => REGION_CODE.REGION_ROW,
    };

    public static string get_region_string() => get_current_region() switch
    {
        REGION_CODE.REGION_UK => GLOBAL.REGION_UK_STRING,
        REGION_CODE.REGION_ROW => GLOBAL.REGION_ROW_STRING,
        _ => device_region,
    };

    /// <summary>The region, or where there is none of the game's own, the code of the country.</summary>
    public static string get_country_string() =>
        get_current_region() == REGION_CODE.REGION_ROW ? device_region : get_region_string();

    /// <summary>The player's language and region, as in "en-GB"; where nobody writes it so, the usual form of the language.</summary>
    public static string get_culture_info_string()
    {
        var (language, region) = ENGINE.world.Host.Locale;
        var name = $"{language}-{region}";
        return is_valid_culture(name) ? name : CultureInfo.CreateSpecificCulture(language).Name;
    }

    public static bool is_valid_culture(string name) => Array.Exists(
        CultureInfo.GetCultures(CultureTypes.AllCultures), culture => culture.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>Where questions are chosen for; the last one is the rest of the world.</summary>
    public enum REGION_CODE
    {
        REGION_UK = 0,
        REGION_US = 1,
        REGION_IE = 2,
        REGION_AU = 3,
        REGION_NZ = 4,
        REGION_ROW = 5,
    }
}
