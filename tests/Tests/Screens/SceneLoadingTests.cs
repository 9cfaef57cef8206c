/*
 * Checks how a scene loads the screens in its slots, fades, changes cameras and moves from one
 * screen to the next. Each test builds its own SmallSceneFiles, whose scene starts loading at
 * once, and steps some frames until the slots are filled. SmallScene records its loading stages in
 * Events, which shows their order and that each came once. The frame counts matter: short runs
 * look into the middle of a fade or transition, long ones at its end.
 */
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Game;
using SkiaSharp;

namespace Kelvo.Tests.Screens;

public class SceneLoadingTests : GameTest
{
    /// <summary>
    /// The third slot turns auto_hide off, which makes it the one screen that is active after
    /// loading.
    /// </summary>
    const string AllSlots = """<first scene_asset_reference="Scenes/A"/><second scene_asset_reference="Scenes/B"/><third scene_asset_reference="Scenes/C" auto_hide="false"/>""";

    [Theory]
    [InlineData(AllSlots, "True True True")]
    [InlineData("""<first scene_asset_reference="Scenes/A"/><second scene_asset_reference="Scenes/Missing"/><third scene_asset_reference="Scenes/C"/>""", "True False True")]
    [InlineData("""<first scene_asset_reference="Scenes/Empty"/><second scene_asset_reference="Scenes/B"/>""", "False True False")]
    [InlineData("", "False False False")]
    public void A_screen_that_cannot_be_loaded_costs_itself_and_not_the_scene(string slots, string loaded)
    {
        using var files = new SmallSceneFiles(slots);
        files.Step(20);

        // The three stages are the same for good and bad slots. A missing file, or a scene without
        // a SmallScreen such as Scenes/Empty, leaves its own slot invalid while the loading still
        // finishes.
        Assert.Equal(["bind", "finished True", "running"], files.Scene.Events);
        Assert.Equal(loaded, string.Join(' ', files.Scene.Slots.Select(slot => slot.is_valid)));
        Assert.False(PARENT_SCENE.is_loading);
    }

    [Fact]
    public void Screens_lie_on_their_own_canvases_and_wait_hidden_unless_told_otherwise()
    {
        using var files = new SmallSceneFiles(AllSlots);
        files.Step(20);

        Assert.Equal([false, false, true], files.Scene.Slots.Select(slot => slot.obj.Node.ActiveSelf));
        // The screens' files give their canvases no camera, so it has to be set while they are
        // loaded.
        Assert.All(files.Scene.Slots, slot => Assert.NotNull(slot.obj.Node.Root.Get<Canvas>()!.Camera));
        // Once their screens are in place, the slots' scenes no longer count as loaded; one scene
        // remains.
        Assert.Single(files.World.Scenes.Loaded);
    }

    [Fact]
    public void A_whole_scene_is_seen_in_place_of_the_one_that_loads_it_until_that_is_shown_again()
    {
        using var files = new SmallSceneFiles(AllSlots);
        files.Step(20);
        var scene = files.Scene;
        var camera = UTILITIES.get_main_camera();
        var whole = new SCENE_OBJECT<SmallScreen> { scene_asset_reference = new("Scenes/Whole") };

        scene.LoadWhole(whole);
        files.Step(5);
        // Scenes/Whole brings a camera of its own, which takes over as the main camera until the
        // default one is asked for again.
        Assert.Same(whole.obj.Node.Root.Get<Camera>(), UTILITIES.get_main_camera());
        Assert.Single(files.World.Scenes.Loaded);

        scene.show_default_camera_after_full_load_scene();
        Assert.Same(camera, UTILITIES.get_main_camera());
    }

    [Fact]
    public void Input_is_held_back_exactly_while_the_scene_is_fading_or_black()
    {
        using var files = new SmallSceneFiles(AllSlots);
        files.Step(20);
        var scene = files.Scene;
        Assert.True(scene.interaction_is_enabled());

        // Nothing is black yet, so fading in has nothing to do and must not hold input back.
        scene.fade_from_black();
        Assert.True(scene.interaction_is_enabled());

        scene.fade_to_black();
        files.Step(5);
        // The second call comes while the first fade is running and must not keep it from reaching
        // black.
        scene.fade_to_black();
        files.Step(20);
        Assert.Equal((true, false), (scene.has_faded_to_black(), scene.interaction_is_enabled()));

        scene.fade_from_black();
        // Input stays off from the call until the fade has ended, not just while the picture is
        // fully black.
        Assert.False(scene.interaction_is_enabled());
        files.Step(20);
        Assert.Equal((false, true), (scene.has_faded_to_black(), scene.interaction_is_enabled()));
    }

    [Fact]
    public void The_last_picture_of_a_scene_can_cover_the_next_one_until_that_fades_in()
    {
        using var files = new SmallSceneFiles(AllSlots);
        // Declared after files, the painter is disposed first, while its world still exists.
        using var painter = new FramePainter(files.World);
        files.Step(20);
        var red = Picture.FromPixels(1, 1, [SKColors.Red]);
        new Node(files.World, "red", files.Scene.Node).Add(new Image { Picture = red, Fit = ImageFit.Stretch }).Placement.Stretch();
        Assert.Equal(SKColors.Red, ColourOfMiddle());

        // The task is not awaited because the steps that follow drive the loading. The middle
        // stays red although the active scene is by then another one, so the colour comes from the
        // kept picture.
        _ = PARENT_SCENE.load_scene("Scenes/Main", stays_in_view: true);
        files.Step(20);
        var next = files.World.Scenes.Active.Roots[0].Get<SmallScene>()!;
        Assert.NotSame(files.Scene, next);
        Assert.Equal(SKColors.Red, ColourOfMiddle());

        next.fade_from_black();
        files.Step(20);
        Assert.NotEqual(SKColors.Red, ColourOfMiddle());
        // The image used for fading carries the old picture and must let go of it once the new
        // scene has faded in.
        Assert.Null(next.fading_black_image!.Picture);

        SKColor ColourOfMiddle()
        {
            using var picture = painter.TakePicture();
            using var pixels = picture.PeekPixels();
            return pixels.GetPixelColor(pixels.Width / 2, pixels.Height / 2);
        }
    }

    [Fact]
    public void The_old_screen_stays_in_view_until_an_instant_one_has_been_built()
    {
        using var files = new SmallSceneFiles(AllSlots);
        files.Step(20);
        var scene = files.Scene;
        var (old, next) = (scene.third.obj, scene.first.obj);
        next.instant_transition = true;
        var done = 0;

        scene.reset_for_new_transition();
        scene.add_to_screens_to_hide(old);
        scene.add_to_screens_to_show(next);
        scene.transition_to_next_screen(() => done++);
        // The transition is already running, and resetting for the next one must not cancel it or
        // lose its callback.
        scene.reset_for_new_transition();
        files.Step(3);
        // After three frames the old screen is still active and the next one out of view. Three
        // frames later they have changed places and the callback has run once.
        Assert.Equal((true, false, 0), (old.Node.IsActive, IsInView(next), done));

        files.Step(3);
        Assert.Equal((false, true, 1), (old.Node.IsActive, IsInView(next), done));
    }

    /// <summary>
    /// A screen is out of view while its canvas has a negative plane distance, which is independent
    /// of whether its node is active.
    /// </summary>
    static bool IsInView(SmallScreen screen) => screen.Node.Root.Get<Canvas>()!.PlaneDistance >= 0;
}
