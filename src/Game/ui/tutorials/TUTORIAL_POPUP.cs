using System.Numerics;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void TUTORIAL_POPUP_DISAPPEAR_FINISHED_DELEGATE(TUTORIAL_ID id);

public delegate void TUTORIAL_POPUP_DESTROYED_DELEGATE(TUTORIAL_ID id);

/// <summary>
/// A step of the tutorial, placed in the screen that it explains. It may darken the screen and lift out of it what is
/// meant; otherwise it only points there, and goes as soon as the player does anything. Only <see cref="TUTORIAL_MANAGER"/>
/// shows it.
/// </summary>
public partial class TUTORIAL_POPUP : INFO_OVERLAY
{
    public const string SHOW_ANIM_NAME = "Appear";
    public const string HIDE_ANIM_NAME = "Disappear";

    const string TUTORIAL_EVENT = "tutorial";
    const string DISAPPEAR_IN_THE_DARK_ANIM = "DisappearInTheDark";

    public STABLE_ENUM<TUTORIAL_ID> tutorial_id;
    public SIMPLE_ANIMATOR animator = null!;
    public Visual darken = null!;

    /// <summary>The prowler who explains; a step without a text has none.</summary>
    public Node? prowler_info;
    public Image? prowler_image;
    public Label? prowler_name_label;

    /// <summary>Lies over everything where a step is in the way and can be closed by itself.</summary>
    public Node? close_button_root;
    public Button? dismiss_button;

    /// <summary>Shows who is spoken to that any press goes on.</summary>
    public Node? goes_on_mark;
    public Node? tutorial_arrow;

    public string just_hide_popup_anim = "DisappearNoOff";

    Action? finished_callback;
    Vector2? offset_of_list;
    bool has_appeared;
    bool is_disappearing;
    bool stays_dark;
    bool just_hide_popup;

    /// <summary>Comes before the popup's own callback.</summary>
    public static readonly SIGNAL<TUTORIAL_POPUP_DISAPPEAR_FINISHED_DELEGATE> tutorial_popup_disappear_finished_delegate = new() { may_go_unheard = true };

    /// <summary>It went without having been closed.</summary>
    public static readonly SIGNAL<TUTORIAL_POPUP_DESTROYED_DELEGATE> tutorial_popup_destroyed_delegate = new() { may_go_unheard = true };

    /// <summary>The header's key while the step is on show.</summary>
    public string tutorial_id_string { get; private set; } = "";

    /// <summary>Nothing else can be used until it is closed.</summary>
    public bool is_in_the_way { get; private set; }

    bool is_on_screen => TUTORIAL_MANAGER.is_tutorial_popup_active(tutorial_id);

    public void show(string header_key, string body_key, bool dark_background, Action? new_finished_callback)
    {
        tutorial_id_string = header_key;
        is_in_the_way = dark_background || TUTORIAL_DATA.get_info(tutorial_id).close_button;
        freeze_scrolling(is_in_the_way);
        UTILITIES.set_object_visible(darken, dark_background);

        if (body_key != "")
            set_label(header_key, body_key, with_size_fitter: true);

        prowler_info?.SetActive(body_key != "");
        close_button_root?.SetActive(TUTORIAL_DATA.get_info(tutorial_id).close_button);
        goes_on_mark?.SetActive(close_button_root is { ActiveSelf: true });
        UTILITIES.show_object(this);
        animator.play_appear_anim();
        log_tutorial_event();
        finished_callback = new_finished_callback;
        enable_dismiss_button();
        show_arrow();
        set_canvases(highlight: true);
        tutorial_canvas?.CatchesPointer = true;
        has_appeared = is_disappearing = stays_dark = just_hide_popup = false;

        if (is_in_the_way)
            World.Input.Focus.MoveTo(find_way_on());
    }

    public void dismiss_popup() => dismiss(animator.disappear_anim_name);

    /// <summary>Often the next step follows at once, so the screen doesn't become bright before that is known.</summary>
    public void dismiss_button_pressed() => dismiss(DISAPPEAR_IN_THE_DARK_ANIM);

    /// <summary>Closes a step that can be closed by itself.</summary>
    public void back_key_pressed()
    {
        if (close_button_root is { IsActive: true } || !is_in_the_way)
            dismiss_popup();
    }

    public void hide_popup_immediately()
    {
        if (!is_on_screen)
            return;

        stays_dark = just_hide_popup = false;
        tutorial_arrow?.SetActive(false);
        set_canvases(highlight: false);
        disappear_anim_finished();
    }

    /// <summary>Out of sight, but the step goes on until it is dismissed.</summary>
    public void only_hide_popup_dont_dismiss()
    {
        if (is_disappearing)
            return;

        just_hide_popup = true;
        animator.play_custom_anim(just_hide_popup_anim);
    }

    [CalledByAnimation]
    public void appear_anim_finished()
    {
        has_appeared = true;
        offset_of_list = scroll_rect_ex_object?.Offset;

        // A step without a text has nobody who speaks.
        if (text_appear is not { IsActiveAndEnabled: true })
            return;

        body_label.Tint = body_label.Tint.WithAlpha(byte.MaxValue);
        text_appear.start_appearing(body_label.Text);
    }

    [CalledByAnimation]
    public void disappear_anim_finished()
    {
        if (!is_on_screen || just_hide_popup)
            return;

        freeze_scrolling(false);

        dismiss_button?.Enabled = false;

        tutorial_popup_disappear_finished_delegate.raise?.Invoke(tutorial_id);
        finished_callback?.Invoke();

        if (!stays_dark)
            UTILITIES.hide_object(this);
    }

    [CalledByAnimation]
    public void brightened() => UTILITIES.hide_object(this);

    /// <summary>For steps that are more than their popup.</summary>
    public void manually_log_tutorial_event() => log_tutorial_event();

    // The press does what it is there for, so from now on nothing may lie over what it is aimed at.
    protected override void OnStep()
    {
        if (!has_appeared || is_disappearing || !is_on_screen || !is_done_with())
            return;

        dismiss_popup();
        tutorial_canvas?.CatchesPointer = false;
    }

    // It may still have been growing bright when its screen was left.
    protected override void OnDisabled()
    {
        if (!is_on_screen)
            UTILITIES.hide_object(this);
    }

    protected override void OnDestroyed() => tutorial_popup_destroyed_delegate.raise?.Invoke(tutorial_id);

    void dismiss(string anim)
    {
        if (just_hide_popup)
        {
            just_hide_popup = false;
            disappear_anim_finished();
            set_canvases(highlight: false);
            return;
        }

        if (!is_on_screen || is_disappearing)
            return;

        is_disappearing = true;
        animator.play_custom_anim(anim);
        tutorial_arrow?.Get<Animator>()?.SetTrigger(HIDE_ANIM_NAME);
        set_canvases(highlight: false);
        stays_dark = anim == DISAPPEAR_IN_THE_DARK_ANIM;
        tutorial_canvas?.OverridesSorting = stays_dark;
    }

    /// <summary>The player goes the way that is meant, or another one that is open.</summary>
    bool is_done_with()
    {
        var (pointer, keys) = (World.Input.Pointer.State, World.Input.Keyboard);

        if (!is_in_the_way)
            return pointer.WentDown || keys.WasPressed(Key.Enter) || keys.WasPressed(Key.Space) || scroll_rect_ex_object?.Offset != offset_of_list;

        return pointer.WentDown
            && close_button_root is { ActiveSelf: true }
            && Array.Exists(extra_highlight_canvases, canvas => GLOBAL.PTR_IS_VALID(canvas) && pointer.Target?.IsAtOrBelow(canvas.Node) == true);
    }

    void enable_dismiss_button()
    {
        if (dismiss_button == null)
            return;

        UTILITIES.show_object(dismiss_button);
        dismiss_button.Enabled = true;
    }

    // The Enter key goes on, whether the step is closed by itself or by what it points at. It buys nothing for somebody who
    // only wants to get on.
    Node? find_way_on() => close_button_root is { ActiveSelf: true } && prowler_info is { ActiveSelf: true }
        ? dismiss_button?.Node
        : extra_highlight_canvases
            .Where(canvas => GLOBAL.PTR_IS_VALID(canvas))
            .SelectMany(canvas => canvas.Node.GetAllBelow<Selectable>())
            .FirstOrDefault(control => control is { CanTakeFocus: true } and not Button { MustBeMeant: true })?.Node;

    void show_arrow()
    {
        tutorial_arrow?.SetActive(true);
        tutorial_arrow?.Get<Animator>()?.Play(SHOW_ANIM_NAME);
    }

    void log_tutorial_event()
    {
        TUTORIAL_ID id = tutorial_id;
        F2P_ANALYTICS_MANAGER.log_event(TUTORIAL_EVENT, new() { ["stepId"] = (int)id, ["stepName"] = TUTORIAL_DATA.get_name(id) });
    }
}
