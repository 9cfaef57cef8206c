namespace Kelvo.Model.Content;

/// <summary>Templates that are better there before they are needed.</summary>
public class PRECACHE_CONTENT : ContentObject
{
    public List<string> addressable_prefabs = [];
}
