namespace Kelvo.Game;

/// <summary>What a message says and which answers it allows.</summary>
public class GENERIC_POPUP_PARAMS
{
    public string title = "";
    public string sub_title = "";

    /// <summary>A message without one closes the popup.</summary>
    public string body = "";

    /// <summary>For a body that changes while it is read, such as a countdown.</summary>
    public Func<string>? get_running_body;

    /// <summary>Without a text there is no such button.</summary>
    public string ok_text = "";

    /// <summary>Takes the place of the callback that comes with the request.</summary>
    public Action? ok_callback;
    public string cancel_text = "";

    /// <summary>The callback waits until the popup has gone.</summary>
    public bool callbacks_on_disappear;
    public bool has_x_button;

    /// <summary>When to ask for the first time whether the message still holds; 0 for never.</summary>
    public float poll_seconds;
    public bool red_confirm;
    public bool red_cancel;

    /// <summary>One press is not enough to confirm it, where the popup has a button for that.</summary>
    public bool must_be_held;

    /// <summary>The buttons do what they do and leave the popup open.</summary>
    public bool not_dismissible;

    /// <summary>To decline costs something too, so the back key doesn't do it.</summary>
    public bool must_choose;

    /// <summary>Ends a body that has no punctuation of its own.</summary>
    public string body_terminator = ".";
    public Node? title_graphic_prefab;

    public bool has_body => !string.IsNullOrEmpty(body);

    /// <summary>Whether the player would see the same message.</summary>
    public bool is_equal(GENERIC_POPUP_PARAMS? other) => this == other || (other != null && get_compared() == other.get_compared());

    /// <summary>Whether a new request ends this message instead of repeating it.</summary>
    public bool is_finished(GENERIC_POPUP_PARAMS? new_params)
    {
        GLOBAL.ASSERT_MESSAGE(has_body, "Should have a body");
        return !has_body || new_params is not { has_body: true } || new_params.body != body;
    }

    (string, string, string, string, bool, bool, bool, float) get_compared() =>
        (title, body, ok_text, cancel_text, callbacks_on_disappear, has_x_button, not_dismissible, poll_seconds);
}
