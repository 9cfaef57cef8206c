using Kelvo.Game;

namespace Kelvo.Tests.Economy;

/// <summary>Somebody who sends adverts of both kinds. What becomes of them, the test says.</summary>
sealed class SentAdverts : I_ADVERT_PROVIDER
{
    /// <summary>What was told and asked for, in its order.</summary>
    public List<string> Calls { get; } = [];

    public bool HasAdverts { get; set; } = true;

    public bool IsBroken { get; set; }

    public int Loads => Calls.Count(call => call == "load");

    public int Shown => Calls.Count(call => call == "show");

    public void set_consent(bool consent) => Calls.Add($"consent {consent}");

    public void set_meta_data(string key, string value) => Calls.Add($"{key} {value}");

    public Task initialise()
    {
        Calls.Add("initialise");
        return Task.CompletedTask;
    }

    public bool is_ready(AD_KIND kind) => HasAdverts;

    public void load(AD_HANDLER handler)
    {
        Calls.Add("load");
        if (!HasAdverts)
            handler.ad_failed_load("no connection");
    }

    public void show(AD_HANDLER handler)
    {
        Calls.Add("show");
        if (IsBroken)
            throw new InvalidOperationException("No screen");
    }
}
