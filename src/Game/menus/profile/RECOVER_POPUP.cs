using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Shows the account that somebody's credentials lead to, and asks whether to go on with it.</summary>
public class RECOVER_POPUP : F2P_POPUP_WITH_OK_AND_CANCEL_CALLBACKS
{
    public OTHER_PLAYER_PROFILE profile = null!;
    public BASE_BUTTON ok_button = null!;
    public BASE_BUTTON cancel_button = null!;
    public Label body_text = null!;
    public LocalisedText body_ls = null!;

    /// <summary>For whoever would lose the present game by it.</summary>
    public LocalisedText loss_ls = null!;

    public void show_popup_with_callback(PLAYER_INFO player_info, Action ok_callback, Action cancel_callback)
    {
        profile.update_profile_details(player_info.local_name, player_info.profile_picture_url);
        profile.set_player_level(player_info.recover_account_level);
        show_popup_with_callback(ok_callback, cancel_callback);

        if (would_lose_game())
            recommend(cancel_button, ok_button);
        else
            recommend(ok_button, cancel_button);

        body_text.Text = $"{(cancel_button.IsMain ? loss_ls : body_ls)}";
    }

    /// <summary>Something has been played, and nothing leads back to it.</summary>
    static bool would_lose_game() =>
        BACKEND.api.Session.User is { HasEmail: false, Identities.Count: 0 }
        && BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.PLAYER_XP_ID) > 0;
}
