using System.Numerics;
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>
/// A carousel. A designer lays out a few objects, each as a page looks in that place; they are used in turn for any number
/// of pages and move from place to place. Positions count pages: 3.4 is two fifths of the way from page 3 to page 4.
/// </summary>
public partial class UIPages : Component
{
    /// <summary>The objects, in the order of their places. They lie on one line, all equally far apart.</summary>
    public List<Node> pages = [];

    /// <summary>The place of the page that a position names.</summary>
    public int currentPageSlotIndex;

    /// <summary>How a page looks that has left the first place. If there is none, it goes on as the others do.</summary>
    public Placement? previousPage;

    public int minPage;
    public int numPages;

    /// <summary>With 1, the way ends with the last page in the current place; with 0, one page behind it.</summary>
    public float numPagesVisibleAtOnce;

    /// <summary>Room before the first page.</summary>
    public float headerSize;

    /// <summary>Pages that come nearer than this to the first or last place are hidden.</summary>
    public float hideMargin;

    /// <summary>Switch hidden pages off, instead of putting them to <see cref="hiddenPos"/>.</summary>
    public bool disableHiddenPages;
    public Vector2 hiddenPos = new(-10_000, -10_000);

    /// <summary>Which page lies over which one depends on its place, also while it moves.</summary>
    public bool pagesOverlap = true;

    public bool useTransitionCurve;

    /// <summary>From the distance to the current place, in places, to where a page is shown.</summary>
    public Curve? transitionCurve;

    /// <summary>For those who fill the pages.</summary>
    public object? userData;
    public bool sendSetupMessageToChildren;

    readonly SetupPage setupPage;
    int prevNumPages = -1;

    public UIPages() => setupPage = new(this);

    public delegate void ON_SET_SCROLL_POS(UIPages pages, float position);

    public delegate void ON_NUM_PAGES_CHANGED(UIPages pages);

    /// <summary>Raised with each movement, before the pages follow.</summary>
    public event ON_SET_SCROLL_POS? onSetScrollPos;

    public event ON_NUM_PAGES_CHANGED? onNumPagesChanged;

    /// <summary>The position.</summary>
    public float curPage { get; private set; }

    public bool vertical { get; private set; }

    /// <summary>What a page is told that has to fill itself. There is one for all of them.</summary>
    public sealed class SetupPage(UIPages pages)
    {
        public UIPages pages { get; } = pages;
        public int page { get; internal set; }
        public object? userData { get; internal set; }
    }

    /// <summary>Goes there at once.</summary>
    public void SetScrollPos(float position)
    {
        OnPress();
        show(position);
    }

    /// <summary>Has every page fill itself anew when it is shown next.</summary>
    public void ResetPages()
    {
        Array.Fill(curPages, no_page);
        CheckNumPages();
    }

    /// <summary>Has a page fill itself anew at once, if an object shows it; without an index all of them.</summary>
    public void ResendOnSetUpPage(int index = GLOBAL.INVALID_INDEX)
    {
        for (var i = 0; i < curPages.Length; i++)
        {
            var page = curPages[i];

            if (page < minPage || page > minPage + numPages || (index != GLOBAL.INVALID_INDEX && page != index))
                continue;

            SendOnSetUpPage(i, page);

            if (index != GLOBAL.INVALID_INDEX)
                return;
        }

        CheckNumPages();
    }

    public void CheckNumPages()
    {
        if (numPages == prevNumPages)
            return;

        onNumPagesChanged?.Invoke(this);
        prevNumPages = numPages;
    }

    /// <summary>The nearest position at which the carousel can rest.</summary>
    public float RangeCheck(float page)
    {
        var first = minPage - headerSize;
        return page <= first || numPagesVisibleAtOnce - headerSize >= numPages ? first : Math.Min(page, minPage + numPages - numPagesVisibleAtOnce);
    }

    public float GetAxis(Vector2 vector) => vertical ? vector.Y : vector.X;

    void SendOnSetUpPage(int slot_index, int page)
    {
        setupPage.page = page;
        setupPage.userData = userData;
        tell(pages[slot_index]);
        curPages[slot_index] = page;
    }

    void tell(Node node)
    {
        for (var i = 0; i < node.Components.Count; i++)
            (node.Components[i] as I_PAGE)?.OnSetUpPage(setupPage);

        for (var i = 0; sendSetupMessageToChildren && i < node.Children.Count; i++)
            tell(node.Children[i]);
    }
}

/// <summary>Fills an object of a carousel for the page that it is to show.</summary>
public interface I_PAGE
{
    void OnSetUpPage(UIPages.SetupPage setup);
}
