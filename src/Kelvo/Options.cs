/*
 * Turns the command line into a record of settings, or into null after writing what was not
 * understood. Read goes through the arguments from left to right and replaces the record by a copy
 * with one property changed, so an option given twice keeps its last value. One argument that fits
 * no case ends the reading, and nothing read before it is returned.
 */
using System.Globalization;

namespace Kelvo;

/// <summary>What the command line asks for.</summary>
sealed record Options
{
    const string Usage = """
        Kelvo [options] [address]
          --scene ADDRESS      opens this scene by itself, such as Assets/Scenes/Menus/Home
          --shot FILE.png      draws it into a file, without a window
          --size 1152x2048     size of the window or the picture in pixels
          --after SECONDS      how long the scene runs before the picture is taken
          --data FOLDER        where the player's files lie
          --times              says where the time goes until the first picture takes input, and ends
        """;

    public string? Scene { get; private init; }
    public string? Shot { get; private init; }
    public (int Width, int Height)? Size { get; private init; }
    public float After { get; private init; } = 1;
    public string? Data { get; private init; }
    public bool Times { get; private init; }

    /// <summary>An address of the game's own by which it was opened.</summary>
    public string Address { get; private init; } = "";

    /// <summary>None if the command line makes no sense; then the reason and the usage have been written.</summary>
    public static Options? Read(string[] args, TextWriter errors)
    {
        var options = new Options();
        for (var i = 0; i < args.Length; i++)
        {
            // Only "--times" and words without a leading dash come without a value; everything
            // else that starts with a dash takes the next argument as its own.
            var standsAlone = args[i] == "--times" || !args[i].StartsWith('-');
            // An option at the very end gets "", which no case below accepts, so "--scene" alone
            // is refused.
            var value = !standsAlone && i + 1 < args.Length ? args[i + 1] : "";
            var next = args[i] switch
            {
                "--scene" when value != "" => options with { Scene = value },
                "--shot" when value != "" => options with { Shot = value },
                "--data" when value != "" => options with { Data = value },
                "--size" when ReadSize(value) is { } size => options with { Size = size },
                "--after" when float.TryParse(value, CultureInfo.InvariantCulture, out var seconds) && seconds >= 0 => options with { After = seconds },
                "--times" => options with { Times = true },
                _ when standsAlone => options with { Address = args[i] },
                _ => null,
            };
            if (next == null)
            {
                errors.WriteLine($"{args[i]} {value}: not understood\n{Usage}");
                return null;
            }

            options = next;
            // Skips the value just used: in "--size 800x600 --times" i goes from 0 to 1 here, and
            // the loop moves it on to 2.
            i += standsAlone ? 0 : 1;
        }

        return options;
    }

    static (int, int)? ReadSize(string text)
    {
        // "800x600" gives two parts; "800" gives one and "1x2x3" three, and both are refused. Each
        // side may be 1 to 8192 pixels, and null makes Read refuse the option.
        var parts = text.Split('x');
        return parts.Length == 2 && int.TryParse(parts[0], out var width) && int.TryParse(parts[1], out var height)
            && width is > 0 and <= 8192 && height is > 0 and <= 8192
            ? (width, height)
            : null;
    }
}
