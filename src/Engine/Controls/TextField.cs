/*
 * Turns pointer, key and focus events into calls on one TextEditing, which holds the text, the
 * selection and the caret position. After a change, Show copies that state to the label, the
 * placeholder and the caret. Typing and keys pass through Edit, which works only between
 * FocusGained and EndEdit and raises TextChanged if the text differs afterwards. Losing the focus
 * and being disabled both finish in EndEdit.
 */
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Input;
using Kelvo.Engine.Text;

namespace Kelvo.Engine.Controls;

/// <summary>
/// One line of text that the player types, with caret, selection and clipboard. The second layer of its animator has the
/// states "Resting" and "Editing".
/// </summary>
public class TextField : Selectable, IDragHandler
{
    readonly TextEditing editing = new();
    bool isPassword;

    /// <summary>Shows the text; typed letters are never read as markup.</summary>
    public Label Label { get; set; } = null!;

    /// <summary>What stands there while the field is empty.</summary>
    public Label? Placeholder { get; set; }

    /// <summary>Caret and selection, on the label's node.</summary>
    public Caret? Caret { get; set; }

    public CallList EditBegan { get; } = new();

    public CallList<string> TextChanged { get; } = new();

    /// <summary>The player has left the field.</summary>
    public CallList<string> EditEnded { get; } = new();

    public bool IsEditing { get; private set; }

    /// <summary>0 for no limit.</summary>
    public int CharacterLimit { get => editing.Limit; set => editing.Limit = value; }

    public bool IsPassword
    {
        get => isPassword;
        set
        {
            isPassword = value;
            Show();
        }
    }

    public string Text
    {
        get => editing.Text;
        set
        {
            // Listeners get the text as the editing now holds it, not the value passed in.
            if (SetWithoutTelling(value))
                TextChanged.Raise(editing.Text);
        }
    }

    /// <returns>Whether it has changed.</returns>
    public bool SetWithoutTelling(string text)
    {
        var changed = editing.Replace(text);
        Show();
        return changed;
    }

    public void Clear() => Text = "";

    public override void PointerDown(PointerEvent pointer)
    {
        base.PointerDown(pointer);
        editing.MoveTo(Label.CaretAt(pointer.Position), select: false);
        Show();
    }

    public void BeginDrag(PointerEvent pointer) { }

    public void Drag(PointerEvent pointer)
    {
        // The press moved with select: false; this moves with select: true, so the selection runs
        // from there to the pointer.
        editing.MoveTo(Label.CaretAt(pointer.Position), select: true);
        Show();
    }

    public void EndDrag(PointerEvent pointer) { }

    public override void FocusGained(bool byKeyboard)
    {
        if (!Interactable)
            return;

        base.FocusGained(byKeyboard);
        // Set before Show, which hands it to the caret, and before EditBegan, so listeners already
        // find the field editing.
        IsEditing = true;
        PlayState("Editing");
        // Only for the keyboard: after a press, the caret should stay where PointerDown put it.
        if (byKeyboard)
            editing.SelectAll();
        Show();
        EditBegan.Raise();
    }

    public override void FocusLost()
    {
        base.FocusLost();
        EndEdit();
    }

    public override void TextTyped(string text) => Edit(() => editing.Insert(text));

    public override bool KeyPressed(KeyPressed key)
    {
        if (!IsEditing)
            return false;

        // Leads on to the next field, or sends what has been typed.
        if (key.Key == Key.Enter)
            return false;

        // Edit takes an Action without a result, so the lambda passes its answer out through this
        // local.
        var used = false;
        Edit(() => used = key.Modifiers.HasFlag(KeyModifiers.Command) ? TakeShortcut(key) : editing.Take(key));
        return used;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        EndEdit();
    }

    /// <summary>
    /// The guard and the early reset of IsEditing let EditEnded be raised once per edit, even if a
    /// listener disables the field.
    /// </summary>
    void EndEdit()
    {
        if (!IsEditing)
            return;

        IsEditing = false;
        PlayState("Resting");
        Show();
        EditEnded.Raise(Text);
    }

    bool TakeShortcut(KeyPressed key)
    {
        switch (key.Key)
        {
            case Key.A:
                editing.SelectAll();
                return true;
            // For a password or an empty selection this case does not match, and the key goes to
            // editing.Take below.
            case Key.C or Key.X when !isPassword && editing.SelectedText != "":
                World.Host.Clipboard = editing.SelectedText;
                if (key.Key == Key.X)
                    editing.Insert("");
                return true;
            case Key.V:
                editing.Insert(World.Host.Clipboard);
                return true;
            default:
                return editing.Take(key);
        }
    }

    /// <summary>
    /// Compares the text before and after, so moving the caret or selecting refreshes the display
    /// without raising TextChanged.
    /// </summary>
    void Edit(Action edit)
    {
        if (!IsEditing)
            return;

        var before = Text;
        edit();
        Show();
        if (Text != before)
            TextChanged.Raise(Text);
    }

    void Show()
    {
        if (Label == null)
            return;

        Label.IsLiteral = true;
        // One dot per char keeps the length, so anchor and position fit the label as they fit the
        // text: "abc" becomes "•••".
        Label.Text = isPassword ? new string('•', Text.Length) : Text;
        Placeholder?.Node.SetActive(Text == "");
        Caret?.Show(Label, editing.Anchor, editing.Position, IsEditing);
    }
}
