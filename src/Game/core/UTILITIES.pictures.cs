using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

public partial class UTILITIES
{
    const int LONGEST_PICTURE_SIDE = 2048;

    // An avatar of another platform, which has no address in the web.
    const string GAME_CENTRE_PREFIX = "GC:";

    /// <summary>What lies behind a prowler's face, in its own colour.</summary>
    public static Picture? find_light_of_prowler(string image_prefix) => ENGINE.world.Pictures.Find($"tints#{image_prefix}");

    /// <summary>Loads a picture from the web. Whoever gets it destroys it.</summary>
    /// <param name="on_fail">Told why there is none.</param>
    public static void load_sprite_from_url(string url, Action<Picture>? on_complete, Action<string>? on_fail = null)
    {
        if (!url.StartsWith(GAME_CENTRE_PREFIX, StringComparison.Ordinal))
            ENGINE.world.MainThread.Forget(load());

        async Task load()
        {
            Picture picture;

            try
            {
                // Beside the game: to unpack a large one takes longer than a frame may.
                picture = await Task.Run(async () => Picture.FromStranger(await WEB.client.GetByteArrayAsync(url), LONGEST_PICTURE_SIDE))
                    ?? throw new InvalidDataException($"{url} is no picture of a fitting size");
            }
            catch (Exception error)
            {
                on_fail?.Invoke(error.Message);
                return;
            }

            on_complete?.Invoke(picture);
        }
    }
}
