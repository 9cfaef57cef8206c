using System.Numerics;

namespace Kelvo.Game;

/// <summary>A dot for each page in a row around the middle, and a marker that moves along them with a carousel.</summary>
public class UIPageDots : Component
{
    public int minPage;

    /// <summary>Taken from the carousel, if there is one.</summary>
    public int numPages;

    Node? currentPageInstance;

    public UIPages? Pages
    {
        get;
        set
        {
            if (field == value)
                return;

            unfollow();
            field = value;
            follow();
            numPages = value?.numPages ?? 0;
            UpdateInstances(forceUpdate: true);
        }
    }

    /// <summary>The marker is made from it, and lies where it lies when there is one page.</summary>
    public Node? CurrentPage
    {
        get;
        set
        {
            if (field == value)
                return;

            RemoveCurrentPage();
            field = value;
            CreateCurrentInstance();
            UpdateInstances(forceUpdate: true);
        }
    }

    /// <summary>The same for the dots.</summary>
    public Node? OtherPage
    {
        get;
        set
        {
            if (field == value)
                return;

            RemoveOtherPages();
            field = value;
            UpdateInstances(forceUpdate: true);
        }
    }

    /// <summary>The marker jumps from dot to dot.</summary>
    public bool Snap { get; set => update_if_new(ref field, value, forceUpdate: true); }

    /// <summary>From one dot to the next.</summary>
    public Vector2 Spacing { get; set => update_if_new(ref field, value, forceUpdate: true); } = new(64, 0);

    /// <summary>The position that the marker shows.</summary>
    public float CurrentPos { get; set => update_if_new(ref field, value, forceUpdate: false); } = -1;

    /// <summary>The dots that have been made, the first page's first. Those of pages that are gone are switched off.</summary>
    public List<Node> otherPageInstances { get; } = [];

    public void UpdateInstances(bool forceUpdate)
    {
        // Until then only the file is being read.
        if (!IsActiveAndEnabled)
            return;

        var changed = forceUpdate || (Pages != null && Pages.numPages != numPages);
        numPages = Pages?.numPages ?? numPages;

        if (OtherPage == null)
            return;

        if (changed)
            place_dots(OtherPage);

        if (currentPageInstance != null && CurrentPage != null)
            currentPageInstance.Placement.LocalPosition = get_place(CurrentPage, (Snap ? MathF.Round(CurrentPos) : CurrentPos) - minPage);
    }

    public void NumPagesChanged(UIPages pages) => UpdateInstances(forceUpdate: true);

    public void OnSetScrollPos(UIPages pages, float position) => CurrentPos = position;

    public void CreateCurrentInstance()
    {
        if (CurrentPage == null || currentPageInstance != null || !IsActiveAndEnabled)
            return;

        currentPageInstance = make(CurrentPage);
        currentPageInstance.Placement.LocalPosition = get_place(CurrentPage, CurrentPos - minPage);
    }

    public void RemoveCurrentPage()
    {
        currentPageInstance?.Destroy();
        currentPageInstance = null;
    }

    public void RemoveOtherPages()
    {
        foreach (var dot in otherPageInstances)
            dot.Destroy();

        otherPageInstances.Clear();
    }

    protected override void OnEnabled()
    {
        follow();
        minPage = Pages?.minPage ?? minPage;
        CurrentPos = Pages == null ? Math.Max(CurrentPos, minPage) : minPage;
        UpdateInstances(forceUpdate: true);
        CreateCurrentInstance();
    }

    protected override void OnDisabled() => unfollow();

    void update_if_new<T>(ref T shown, T value, bool forceUpdate)
    {
        if (EqualityComparer<T>.Default.Equals(shown, value))
            return;

        shown = value;
        UpdateInstances(forceUpdate);
    }

    void follow()
    {
        if (Pages == null || !IsActiveAndEnabled)
            return;

        Pages.onSetScrollPos += OnSetScrollPos;
        Pages.onNumPagesChanged += NumPagesChanged;
    }

    void unfollow()
    {
        if (Pages == null)
            return;

        Pages.onSetScrollPos -= OnSetScrollPos;
        Pages.onNumPagesChanged -= NumPagesChanged;
    }

    void place_dots(Node template)
    {
        while (otherPageInstances.Count < numPages)
        {
            var dot = make(template);

            // The marker may be there already, and lies above all of them.
            dot.SiblingIndex = 0;
            otherPageInstances.Add(dot);
        }

        for (var i = 0; i < otherPageInstances.Count; i++)
        {
            otherPageInstances[i].Placement.LocalPosition = get_place(template, i);
            otherPageInstances[i].SetActive(i < numPages);
        }
    }

    Node make(Node template)
    {
        var made = UTILITIES.create_instance(template, Node);
        made.SetActive(true);
        return made;
    }

    Vector2 get_place(Node template, float page) => template.Placement.LocalPosition + Spacing * (page - (numPages - 1) / 2f);
}
