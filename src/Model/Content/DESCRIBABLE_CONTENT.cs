namespace Kelvo.Model.Content;

/// <summary>Anything that can be shown with a picture and a name of its own.</summary>
public interface IDESCRIBABLE_CONTENT
{
    /// <summary>Address of the template that draws it.</summary>
    string get_default_visual();

    /// <summary>The key of its name where designers set one, else empty.</summary>
    string get_specified_default_name_text_id();

    ContentObject? content_object { get; }
}

public static class DESCRIBABLE_TEXTS
{
    extension(IDESCRIBABLE_CONTENT content)
    {
        // Text keys are capitals whatever the player's language: a Turkish "i" would miss its text.
        public string get_default_name_text_id()
        {
            var specified = content.get_specified_default_name_text_id();
            return (specified != "" ? specified : content.content_object?.Id ?? "").ToUpperInvariant();
        }

        public string get_description_text_id() => content.get_default_name_text_id() + "_DESCRIPTION";
    }
}

public class DESCRIBABLE_CURRENCY_CONTENT : CurrencyContent, IDESCRIBABLE_CONTENT
{
    public string default_visual = "";
    public string default_name_text_id = "";

    public ContentObject content_object => this;
    public string get_default_visual() => default_visual;
    public string get_specified_default_name_text_id() => default_name_text_id;
}

public class DESCRIBABLE_ITEM_CONTENT : ItemContent, IDESCRIBABLE_CONTENT
{
    public string default_visual = "";
    public string default_name_text_id = "";

    /// <summary>Shown in place of an amount, when there is one.</summary>
    public string amount_override_text_id = "";

    public ContentObject content_object => this;
    public string get_default_visual() => default_visual;
    public string get_specified_default_name_text_id() => default_name_text_id;
}
