/*
 * Walks the node trees of both scenes and turns each enabled visual into a DrawItem, placed in
 * groups that are then sorted from back to front. Refresh does this only when the world's change
 * count has moved, and Find refreshes first, so pointer tests use the same list as drawing.
 * Surroundings carry transform, clip, camera and group down the tree by value, so a node's changes
 * reach its children but not its siblings.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Kelvo.Engine.Scenes;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>Collects all visuals of the active and the kept scene from back to front.</summary>
sealed class DrawList(World world)
{
    /// <summary>
    /// Groups are reused: only the first used ones belong to the current list, and Begin resets
    /// each before it is filled again.
    /// </summary>
    readonly List<DrawGroup> groups = [];
    readonly List<DrawItem> inFront = [];
    int used;
    float strongestBlur;
    long collectedChange = -1;

    /// <summary>Groups from back to front, after <see cref="Refresh"/>.</summary>
    public ReadOnlySpan<DrawGroup> Groups => CollectionsMarshal.AsSpan(groups)[..used];

    /// <summary>Collects anew if anything may have changed.</summary>
    public void Refresh()
    {
        if (collectedChange == world.ChangeCount)
            return;

        // Set before collecting, because IsCovered calls Find, which calls Refresh again; that
        // inner call has to return at once.
        collectedChange = world.ChangeCount;
        used = 0;
        strongestBlur = 0;
        inFront.Clear();
        var screen = world.Screen;
        // World units have their origin in the middle and y upwards. In a window of 800 x 600 at 2
        // pixels per unit, (100, 50) lands on (600, 200).
        var around = new Surroundings
        {
            ToWindow = Matrix3x2.CreateScale(screen.PixelsPerUnit, -screen.PixelsPerUnit)
                * Matrix3x2.CreateTranslation(screen.WindowWidth / 2f, screen.WindowHeight / 2f),
            CatchesPointer = true,
            Group = Begin(camera: null, layer: -1, order: 0),
        };
        if (screen.WindowInUnits.X > screen.Canvas.X + 1)
            around.GameArea = new MaskClip(null, around.ToWindow, -screen.Canvas / 2, new SKSize(screen.Canvas.X, screen.Canvas.Y), Vector2.Zero, Vector2.Zero, null);

        // The first group in front of all cameras, so it is the one behind which they are blurred.
        var front = around.Group;
        Collect(world.Scenes.Active, around);
        Collect(world.Scenes.Kept, around);
        front.Blur = strongestBlur;
        // This sort is not stable; the sequence number in each group's place settles ties.
        CollectionsMarshal.AsSpan(groups)[..used].Sort(DrawGroup.BackToFront);
        // Find needs the sorted groups here, and these items must not be among them yet, or they
        // could hit themselves. Their group is then added at the end, in front of everything.
        inFront.RemoveAll(IsCovered);
        if (inFront.Count > 0)
            Begin(camera: null, layer: 0, order: 0).Items.AddRange(inFront);
    }

    /// <summary>Everything collected from now on with this group lies at its place in the order.</summary>
    public DrawGroup Begin(Camera? camera, int layer, int order)
    {
        if (used == groups.Count)
            groups.Add(new DrawGroup(this));
        var group = groups[used];
        group.Reset(camera, layer, order, used++);
        strongestBlur = MathF.Max(strongestBlur, camera is { IsActiveAndEnabled: true } ? camera.Blur : 0);
        return group;
    }

    /// <summary>The frontmost visual at a point of the window that catches the pointer.</summary>
    public Visual? Find(Vector2 windowPoint)
    {
        Refresh();
        for (var at = used - 1; at >= 0; at--)
        {
            var items = groups[at].Items;
            for (var i = items.Count - 1; i >= 0; i--)
            {
                var item = items[i];
                if (item.CatchesPointer && item.Visual.IsHitTestable && (item.Clip?.Contains(windowPoint) ?? true)
                    && Matrix3x2.Invert(item.ToWindow, out var toItem)
                    && SKRect.Create(item.Size).Contains(Vector2.Transform(windowPoint, toItem).ToPoint()))
                {
                    return item.Visual;
                }
            }
        }

        return null;
    }

    /// <summary>
    /// Tests only the centre of the item. It counts as covered if nothing is hit there, or if the
    /// hit node is neither that of InFrontWith nor below it.
    /// </summary>
    bool IsCovered(DrawItem item) =>
        Find(Vector2.Transform(new Vector2(item.Size.Width, item.Size.Height) / 2, item.ToWindow))?.Node.IsAtOrBelow(item.Visual.InFrontWith!) != true;

    void Collect(Scene scene, in Surroundings around)
    {
        foreach (var root in scene.RootList)
            Collect(root, around);
    }

    void Collect(Node node, Surroundings around)
    {
        if (!node.ActiveSelf)
            return;

        around.ToWindow = node.Placement.ToParent * around.ToWindow;
        // Scopes come before all visuals of the node, so the order of its components does not
        // decide which visuals they affect.
        foreach (var component in node.Components)
        {
            if (component is DrawingScope scope)
                scope.Apply(ref around);
        }

        if (around.IsHidden)
            return;

        foreach (var component in node.Components)
        {
            if (component is Visual { Enabled: true } visual)
                ItemsFor(visual, around).Add(MakeItem(visual, around));
        }

        foreach (var child in node.Children)
            Collect(child, around);
    }

    /// <summary>
    /// InFrontWith is checked first, so it also wins for sprites. Each other sprite gets a group of
    /// its own, to be sorted by layer and order instead of its place in the tree.
    /// </summary>
    List<DrawItem> ItemsFor(Visual visual, in Surroundings around) =>
        visual.InFrontWith != null ? inFront
        : visual is Sprite sprite ? Begin(around.Camera, world.SortingLayers.RankOf(sprite.SortingLayer), sprite.SortingOrder).Items
        : around.Group.Items;

    DrawItem MakeItem(Visual visual, in Surroundings around)
    {
        var (min, max) = visual.Extent;
        // Sprites ignore fading: they keep their tint and only the masks of their clip.
        var fades = visual is not Sprite;
        // The matrix flips y and starts at the upper left corner: with an extent from (-50, -20)
        // to (50, 20), (0, 0) maps to (-50, 20) and (100, 40) to (50, -20).
        var item = new DrawItem
        {
            Visual = visual,
            Version = visual.PaintVersion,
            Size = new SKSize(max.X - min.X, max.Y - min.Y),
            ToWindow = new Matrix3x2(1, 0, 0, -1, min.X, max.Y) * around.ToWindow,
            Colour = fades && around.IsFadedOut ? SKColors.Transparent : visual.ShownTint,
            Fill = new Fill(visual.FillFrom, visual.FillAmount, visual.FillEndsRound),
            Clip = fades ? around.Clip : around.Clip?.Only<MaskClip>(),
            CatchesPointer = around.CatchesPointer,
        };
        if (!visual.FillsWindow)
            return item;

        // Size and place of the node no longer matter: the item spans the window from its upper
        // left corner, and fades still apply but masks do not.
        var window = world.Screen.WindowInUnits;
        return item with
        {
            Size = new SKSize(window.X, window.Y),
            ToWindow = Matrix3x2.CreateScale(world.Screen.PixelsPerUnit),
            Clip = item.Clip?.Only<FadeClip>(),
        };
    }
}
