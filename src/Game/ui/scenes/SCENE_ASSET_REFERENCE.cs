namespace Kelvo.Game;

/// <summary>The file of a screen by its address, such as "Assets/Scenes/Menus/Home".</summary>
public sealed class SCENE_ASSET_REFERENCE(string address = "")
{
    const string ENDING = ".xml";

    /// <summary>Lets scenes name the files of their screens, and reports those that are missing.</summary>
    public static void make_known(World world) => world.Files.Assets.Add(address =>
    {
        if (world.Assets.Find(address, ENDING) == null)
            world.Files.Assets.Report<SCENE_ASSET_REFERENCE>(address, $"there is no scene \"{address}\"", "the screen is missing");

        return new SCENE_ASSET_REFERENCE(address);
    });

    public override string ToString() => address;
}
