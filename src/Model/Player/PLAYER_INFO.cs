using Kelvo.Model.Content;

namespace Kelvo.Model.Player;

/// <summary>A player's names and picture.</summary>
public class F2P_PLAYER_INFO
{
    /// <summary>Empty until the player has been named.</summary>
    public string name;

    /// <summary>The name on this device. It follows the other one, unless the player chose it.</summary>
    public string local_name;
    public string profile_picture_url = "";

    public F2P_PLAYER_INFO() : this("")
    {
    }

    public F2P_PLAYER_INFO(string new_name) => name = local_name = new_name;

    public void init_all_names(string new_name)
    {
        if (local_name == "" || local_name == name)
            local_name = new_name;
        name = new_name;
    }

    public void reset_profile_picture_url() => profile_picture_url = "";

    public void clone(F2P_PLAYER_INFO other) =>
        (name, local_name, profile_picture_url) = (other.name, other.local_name, other.profile_picture_url);
}

public class PLAYER_INFO : F2P_PLAYER_INFO
{
    /// <summary>The highest stage that the player has unlocked.</summary>
    public STAGE_ID unlocked_stage = STAGE_ID.A;

    /// <summary>The player's level, shown when somebody may take this account back.</summary>
    public int recover_account_level;

    public string user_id = "";
    public int tier;
    public long league_winnings;
}

/// <summary>What others see of a player.</summary>
public class F2P_PROFILE_DATA
{
    public string name = "";
    public string? fb_image_url;

    public void set_data(string new_name, string? new_image_url) => (name, fb_image_url) = (new_name, new_image_url);

    public void clone(F2P_PROFILE_DATA other) => set_data(other.name, other.fb_image_url);
}
