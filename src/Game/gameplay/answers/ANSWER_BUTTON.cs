using Kelvo.Engine.Animation;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Input;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void ANSWER_BUTTON_PRESSED(ANSWER_BUTTON answer_button);

public delegate void ANSWER_BUTTON_READY_TO_REVEAL(ANSWER_BUTTON answer_button);

/// <summary>One of the answers. It counts from the moment in which it is touched.</summary>
public partial class ANSWER_BUTTON : Button
{
    /// <summary>If none are set, all labels below it.</summary>
    public Label[] labels = [];

    /// <summary>Off: the round decides when it is told whether the answer is right.</summary>
    public bool reveal_automatically { get; private set; } = true;

    public static readonly SIGNAL<ANSWER_BUTTON_PRESSED> answer_button_pressed = new();

    public static readonly SIGNAL<ANSWER_BUTTON_READY_TO_REVEAL> answer_button_ready_to_reveal = new();

    Animator animator => Node.Get<Animator>()!;

    public override void PointerDown(PointerEvent pointer)
    {
        base.PointerDown(pointer);
        choose();
    }

    public override bool KeyPressed(KeyPressed key)
    {
        if (key.Key is not (Key.Enter or Key.Space) || key.IsRepeat)
            return false;

        choose();
        return true;
    }

    /// <summary>The player takes this answer.</summary>
    public void choose()
    {
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.ANSWER_SELECTED);
        trigger();
    }

    public void trigger()
    {
        play_selected_anim();
        answer_button_pressed.raise?.Invoke(this);
    }

    [CalledByAnimation]
    public void selected_anim_finished()
    {
        if (reveal_automatically)
            answer_button_ready_to_reveal.raise?.Invoke(this);
    }

    public void enable_automatic_reveal() => reveal_automatically = true;

    public void disable_automatic_reveal() => reveal_automatically = false;

    public string get_text()
    {
        gather_labels();
        return labels is [var label, ..] ? label.Text : "";
    }

    public void set_text(string text)
    {
        gather_labels();

        foreach (var label in labels)
            label.Text = text;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();

        // It may come where "Skip" was.
        MustBeMeant = true;

        // It may have come up below a pointer that doesn't move.
        if (World.Input.Pointer.State.Target?.IsAtOrBelow(Node) == true)
            PointerEntered();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();

        if (Node.IsActive)
            play_normal_look();
    }

    void gather_labels()
    {
        if (labels.Length == 0)
            labels = [.. Node.GetAllBelow<Label>(alsoInactive: true)];
    }
}
