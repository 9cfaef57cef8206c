using Kelvo.Model.Player;

namespace Kelvo.Model.Cloud;

/// <summary>The argument of endpoints that need none.</summary>
public record VOID_PARAMETER;

public record GENERIC_RESPONSE
{
    public bool success = true;
    public string message = "";
}

public enum ON_INIT_RESPONSE_CODE
{
    SUCCESS,
    ERROR,
}

public record ON_INIT_RESPONSE
{
    public ON_INIT_RESPONSE_CODE code;
    public bool has_user_data;
    public string version = "";
}

/// <summary>Carries the document with which the player starts anew.</summary>
public record RESET_FTUX_USER_RESPONSE : GENERIC_RESPONSE
{
    public USER_DATA? user_data;
}

public record UPDATE_USER_DATA_RESPONSE
{
    public enum RESPONSE_CODE
    {
        SUCCESS,
        MODIFIED_BY_OTHER_DEVICE,
    }

    public RESPONSE_CODE code;
    public string server_controlled_fields_json = "";
}
