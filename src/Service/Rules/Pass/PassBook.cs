using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using static Kelvo.Model.Content.BATTLE_PASS_TOKEN_CONTENT;

namespace Kelvo.Service.Rules.Pass;

/// <summary>What players have reached and taken in each season. It stands where the game reads it, beside the pass tokens.</summary>
sealed class PassBook(GameContent content, ServiceClock clock, Seasons seasons, Progress progress)
{
    const string PremiumPass = "items.describable_items.premium_battle_pass";

    /// <summary>Stands on a pass that has come to another season. It does so once.</summary>
    const string BoughtFor = "season";

    readonly int firstLevel = content.The<CONFIG_CONTENT>().battle_pass_unlock_level;
    readonly BATTLE_PASS_CONTENT pass = content.The<BATTLE_PASS_CONTENT>();

    public bool IsOpenTo(Account player) => progress.LevelOf(player) >= firstLevel;

    /// <summary>
    /// The season that the player plays. It goes on until the game has asked for the next one, so that a reward that is
    /// being claimed at midnight is still paid from it.
    /// </summary>
    public Season SeasonOf(Account player)
    {
        var played = player.Records.Get<PlayedSeason>();
        return played.Number is { } number ? seasons.Get(number) : Begin(player, seasons.At(clock.Now));
    }

    /// <summary>Makes this the season that the player plays.</summary>
    public Season Begin(Account player, Season season)
    {
        player.Records.Get<PlayedSeason>().Number = season.Number;
        if (Properties(player).Text(NameOf(season)) != "")
            return season;

        Write(player, season, new BATTLE_PASS_DATA(progress.LevelOf(player)));
        player.Mail.Send(
            content.Get(pass.start_mail_properties).category, Mailbox.Text(pass.start_mail_subject_text_id),
            Mailbox.Text(pass.start_mail_body_text_id), MailRewards.None, season.Free.End);
        return season;
    }

    public BATTLE_PASS_DATA Read(Account player, Season season) =>
        WireJson.Read<BATTLE_PASS_DATA>(Properties(player).Text(NameOf(season))) ?? new(progress.LevelOf(player));

    public void Write(Account player, Season season, BATTLE_PASS_DATA data) =>
        Properties(player).Set(NameOf(season), WireJson.Write(data));

    /// <summary>Before the pass opens to the player there is nothing that they could count for.</summary>
    public void AddTokens(Account player, long amount)
    {
        if (!IsOpenTo(player) || amount == 0)
            return;

        var season = SeasonOf(player);
        var data = Read(player, season);
        data.tokens += amount;
        Write(player, season, data);
    }

    /// <summary>
    /// A pass that was bought while the clock was ahead counts for the season to which the clock was set back, and for its own
    /// as soon as that comes: nobody can tell which time was the wrong one.
    /// </summary>
    public void BringPass(Account player, Season season)
    {
        if (HasPremium(player, season))
            return;

        foreach (var pass in player.Items.Under(PremiumPass))
        {
            var wasBrought = pass.Text(BoughtFor) != "";
            var boughtFor = wasBrought ? pass.Number(BoughtFor) : seasons.At(TimeOf(pass)).Number;
            if (wasBrought ? boughtFor != season.Number : boughtFor < season.Number)
                continue;

            // The game too goes by the time at which a pass came.
            player.Items.Remove(pass);
            player.Items.Add(pass.Content).Set(BoughtFor, boughtFor);
            return;
        }
    }

    /// <summary>Each season has a premium pass of its own.</summary>
    public static bool HasPremium(Account player, Season season) =>
        player.Items.Under(PremiumPass).Any(pass => season.Contains(TimeOf(pass)));

    static DateTime TimeOf(Item pass) => DateTime.UnixEpoch.AddMilliseconds(pass.Created);

    static TextProperties Properties(Account player) => player.Wallet.PropertiesOf(CURRENCIES.BATTLE_PASS_TOKEN_ID);

    static string NameOf(Season season) => $"{DATA_PROPERTY_KEY_PREFIX}.{season.Key}";

    sealed class PlayedSeason
    {
        public int? Number { get; set; }
    }
}
