namespace Kelvo.Game;

public partial class UTILITIES
{
    /// <summary>What turns the first JSON document into the second; nothing, and an error line, when one can't be read.</summary>
    public static MONGODB_UPDATE? get_changes(string json1, string json2)
    {
        try
        {
            return DocumentDifference.Between(json1, json2);
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR(error.Message);
            return null;
        }
    }
}
