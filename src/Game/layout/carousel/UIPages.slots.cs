using System.Numerics;

namespace Kelvo.Game;

/// <remarks>The places, and which object shows which page there.</remarks>
public partial class UIPages
{
    /// <summary>Make so many places, as copies of the current one.</summary>
    public int autopopulateSlots;

    /// <summary>From one of them to the next.</summary>
    public Vector2 autopopulateDelta;

    // The look of a page in each place. The first entry is what lies before the first place.
    Vector2[] pagePositions = [];
    Vector2[] pageScales = [];
    float[] pageRotations = [];

    int[] initialSibilingIndex = [];

    /// <summary>The page that each object has been filled for.</summary>
    int[] curPages = [];

    /// <summary>From one place to the next, along the axis.</summary>
    float scrollSize;

    /// <summary>Against the axis, the pages count up.</summary>
    float sign = 1;

    int no_page => minPage - 10;

    /// <summary>Fills the places from the current one on with copies of the object that lies there.</summary>
    public void AutoPopulatePages(int slots, Vector2 delta)
    {
        var template_index = currentPageSlotIndex < pages.Count ? currentPageSlotIndex : 0;
        var template = pages[template_index];
        var (position, scale, rotation) = get_pose(template, template_index);
        var base_name = template.Name.LastIndexOf('_') is > 0 and var end ? template.Name[..end] : template.Name;
        var used = new HashSet<Node> { template };

        for (var i = 0; i < slots + 2 * currentPageSlotIndex; i++)
        {
            if (i == pages.Count)
                pages.Add(UTILITIES.create_instance(template, template.Parent!));
            else if (i != template_index && (!pages[i].IsAlive || !used.Add(pages[i])))
                pages[i] = UTILITIES.create_instance(template, template.Parent!);

            pages[i].Name = $"{base_name}_{i}";
            pages[i].Placement.LocalPosition = position + (i - currentPageSlotIndex) * delta;
            pages[i].Placement.Scale = scale;
            pages[i].Placement.Rotation = rotation;
        }

        PageSlotsChanged();
    }

    /// <summary>Takes over how the objects are laid out, if there are others than before.</summary>
    /// <returns>Whether there are enough of them.</returns>
    public bool PageSlotsChanged()
    {
        if (currentPageSlotIndex + 1 >= pages.Count)
            return false;

        if (curPages.Length == pages.Count)
            return true;

        measure_step();
        keep_poses();
        SetScrollPos(minPage - headerSize);
        return true;
    }

    protected override void OnStarted() => PageSlotsChanged();

    void measure_step()
    {
        var step = pages[currentPageSlotIndex].Placement.AnchoredPosition - pages[currentPageSlotIndex + 1].Placement.AnchoredPosition;
        vertical |= MathF.Abs(step.X) <= MathF.Abs(step.Y);
        scrollSize = MathF.Abs(GetAxis(step));
        sign = GetAxis(step) < 0 ? -1 : 1;
    }

    void keep_poses()
    {
        var num_slots = pages.Count;
        pagePositions = new Vector2[num_slots + 1];
        pageScales = new Vector2[num_slots + 1];
        pageRotations = new float[num_slots + 1];
        initialSibilingIndex = [.. pages.Select(page => page.SiblingIndex)];
        curPages = new int[num_slots];
        Array.Fill(curPages, no_page);

        for (var i = 0; i < num_slots; i++)
            set_pose(i + 1, pages[i].Placement);

        if (previousPage != null)
        {
            set_pose(0, previousPage);
            return;
        }

        pagePositions[0] = pagePositions[1] + pagePositions[^2] - pagePositions[^1];
        pageScales[0] = pageScales[1] + pageScales[^2] - pageScales[^1];
        pageRotations[0] = pageRotations[1] + pageRotations[^2] - pageRotations[^1];
    }

    void set_pose(int entry, Placement placement)
    {
        pagePositions[entry] = placement.LocalPosition;
        pageScales[entry] = placement.Scale;
        pageRotations[entry] = placement.Rotation;
    }

    (Vector2 position, Vector2 scale, float rotation) get_pose(Node page, int slot) => slot + 1 < pagePositions.Length
        ? (pagePositions[slot + 1], pageScales[slot + 1], pageRotations[slot + 1])
        : (page.Placement.LocalPosition, page.Placement.Scale, page.Placement.Rotation);

    void show(float position)
    {
        if (!PageSlotsChanged())
            return;

        CheckNumPages();
        onSetScrollPos?.Invoke(this, position);
        curPage = position;

        var first_page = (int)MathF.Floor(position) - currentPageSlotIndex;
        var share = MathF.Floor(position) - position + 1;

        for (var slot = 0; slot < pages.Count; slot++)
            show_page(first_page + slot, slot, share);
    }

    /// <param name="share">How much of its way to the slot the page has behind it: 1 when it is there.</param>
    void show_page(int page, int slot, float share)
    {
        var num_slots = pages.Count;
        var index = ((page + minPage) % num_slots + num_slots) % num_slots;
        var node = pages[index];

        if (page < minPage || page >= minPage + numPages || share + slot - 1 < hideMargin || share + slot > num_slots - hideMargin)
        {
            hide(node);
            return;
        }

        if (pagesOverlap)
        {
            var order = initialSibilingIndex[Math.Clamp(share < .5f ? slot - 1 : slot, 0, num_slots - 1)];

            if (node.SiblingIndex != order)
                node.SiblingIndex = order;
        }

        if (disableHiddenPages)
            node.SetActive(true);

        if (curPages[index] != page)
            SendOnSetUpPage(index, page);

        place(node.Placement, slot, reshape(slot, share));
    }

    void hide(Node node)
    {
        if (disableHiddenPages)
            node.SetActive(false);
        else
            node.Placement.ScenePosition = hiddenPos;
    }

    float reshape(int slot, float share)
    {
        var places_before = slot - currentPageSlotIndex - 1;
        var distance = share + places_before;
        return useTransitionCurve && transitionCurve != null && distance >= transitionCurve.FirstTime && distance <= transitionCurve.LastTime
            ? transitionCurve.Evaluate(distance) - places_before
            : share;
    }

    /// <param name="share">Below 0 or above 1, the page is on its way between other slots.</param>
    void place(Placement placement, int slot, float share)
    {
        // At 1 it stands in its slot, which is the end of this way and not yet the next one.
        var way = share is >= 0 and <= 1 ? slot : slot + (int)MathF.Floor(share);
        var progress = Math.Clamp(share - (way - slot), 0, 1);

        if (way < 0)
            (way, progress) = (0, 0);
        else if (way >= pages.Count)
            (way, progress) = (pages.Count - 1, 1);

        placement.LocalPosition = Vector2.Lerp(pagePositions[way], pagePositions[way + 1], progress);
        placement.Scale = Vector2.Lerp(pageScales[way], pageScales[way + 1], progress);
        placement.Rotation = pageRotations[way] + progress * MathF.IEEERemainder(pageRotations[way + 1] - pageRotations[way], 360);
    }
}
