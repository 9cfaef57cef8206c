/*
 * Gives developers test letters, an early expiry and unclaimed calendars, all by way of the
 * backend. Each cheat starts its task and returns without waiting, and leaves the list on the
 * screen as it is.
 */
using System.Globalization;

namespace Kelvo.Game;

/// <remarks>Developers can have messages come and go.</remarks>
public partial class MAIL
{
    [Cheat("Receive Mail With Rewards")]
    public void receive_mail_with_rewards() => World.MainThread.Forget(new KelvoMicroserviceClient().send_mail_to_self(include_rewards: true));

    [Cheat("Receive Mail Without Rewards")]
    public void receive_mail_without_rewards() => World.MainThread.Forget(new KelvoMicroserviceClient().send_mail_to_self(include_rewards: false));

    /// <summary>Whatever would go first goes in a minute.</summary>
    [Cheat("Expire Next To Expire")]
    public void expire_next_to_expire() => World.MainThread.Forget(expire_next_to_expire_async());

    [Cheat("Set Calendars Unclaimed Today")]
    public void cheat_set_all_calendars_unclaimed_today()
    {
        // So that the popup asks anew.
        GAMEPLAY_DATA.daily_rewards_response.value = null;
        // The banner in MAIL reads the same response, so it is hidden if it is refreshed before a
        // new one has come.
        World.MainThread.Forget(BACKEND_MANAGER.get().ms_client.cheat_set_all_calendars_unclaimed_today());
    }

    [Cheat("Reset All Calendars")]
    public void cheat_reset_all_calendars() => World.MainThread.Forget(BACKEND_MANAGER.get().ms_client.cheat_reset_all_calendars());

    static async Task expire_next_to_expire_async()
    {
        // Letters without an end have an empty text, on which the parsing would throw, so they are
        // dropped first. Comparing numbers matters: as text, "1000" would come before "999".
        var next = (await BACKEND.api.Mail.Search()).Where(message => message.Expires != "").MinBy(message => long.Parse(message.Expires, CultureInfo.InvariantCulture));

        if (next == null)
            return;

        var in_a_minute = ENGINE.world.Clock.UtcNow.AddMinutes(1).ToUnixTimeMilliseconds();
        // The state is handed back as it was and the attachments are not accepted, so that only
        // the end moves.
        await BACKEND.api.Mail.Update(next.Id, Enum.Parse<MailState>(next.State), acceptAttachments: false, $"{in_a_minute}");
    }
}
