/*
 * Damages the data file between two runs of the service and checks that the player keeps what they
 * had. Play produces the data and is also the check: it starts a service, makes deals, compares
 * the wallet with their count and stops the service again. The files are therefore read and
 * changed only while no service has them open. Backups are the other files in the folder, and
 * their number and content are tested too.
 */
using Kelvo.Service.Storage;

namespace Kelvo.Tests.Service;

public sealed class DamageTests : IDisposable
{
    const int PageSize = 4096;
    const int Deals = 150;

    readonly ServiceMachine machine = new();

    public void Dispose() => machine.Dispose();

    /// <summary>
    /// Each action gets the bytes of one page and changes them in place. The last flips a single
    /// bit by XOR, so the page is sure to differ.
    /// </summary>
    public static readonly TheoryData<string, Action<Random, Span<byte>>> Damages = new()
    {
        { "overwritten", (random, page) => random.NextBytes(page) },
        { "emptied", (_, page) => page.Clear() },
        { "one bit in it has changed", (random, page) => page[random.Next(page.Length)] ^= (byte)(1 << random.Next(8)) },
    };

    [Theory]
    [MemberData(nameof(Damages))]
    public void Whichever_page_is_damaged_the_player_signs_in_and_has_everything(string how, Action<Random, Span<byte>> damage)
    {
        Play(Deals);
        var files = Directory.GetFiles(machine.Folder).ToDictionary(path => path, File.ReadAllBytes);
        // Single also demands that there is exactly one file besides the data file.
        var backup = files.Keys.Single(path => path != machine.DataFile);
        // The seed depends on the kind of damage alone, 7 for "emptied", so a failure can be
        // repeated.
        var random = new Random(how.Length);

        Assert.All(Enumerable.Range(0, files[machine.DataFile].Length / PageSize), page =>
        {
            // Every page starts from the same files, otherwise damage and deals of the previous
            // round would add up.
            foreach (var path in Directory.GetFiles(machine.Folder))
                File.Delete(path);
            foreach (var (path, content) in files)
                File.WriteAllBytes(path, content);
            var damaged = files[machine.DataFile].ToArray();
            damage(random, damaged.AsSpan(page * PageSize, PageSize));
            File.WriteAllBytes(machine.DataFile, damaged);

            // The 150 earlier deals and the new one make 151; a lost deal would give less. The
            // backup must stay as it was, byte for byte, so the damaged file has not replaced it.
            Assert.Equal(Deals + 1, Play(deals: 1));
            Assert.Equal(files[backup], File.ReadAllBytes(backup));
        });
    }

    [Fact]
    public void A_wrong_version_or_a_misspelt_table_keeps_nobody_out()
    {
        const int placeOfVersion = 63;
        Play(1);
        var sound = File.ReadAllBytes(machine.DataFile);

        // Flips one bit in the last byte of the user version in SQLite's header, then one in the
        // table definition, where "email" becomes "amail".
        Assert.All([placeOfVersion, sound.AsSpan().IndexOf("email TEXT"u8)], place =>
        {
            var damaged = sound.ToArray();
            damaged[place] ^= 4;
            File.WriteAllBytes(machine.DataFile, damaged);

            // A service that began again with empty tables would count this deal as the first and
            // return 1.
            Assert.True(Play(1) > 1);
        });
    }

    [Fact]
    public void An_amount_that_its_log_does_not_lead_to_is_not_believed()
    {
        Play(5);
        // The seal is computed anew for the false amount and so matches it. Only the log of
        // changes still leads to five coins above the start.
        using (var database = new Database(machine.DataFile))
            database.Run("UPDATE wallet SET amount = 1000000, seal = seal_of(account, currency, 1000000, properties)");

        using var service = machine.Start();

        Assert.Equal(SmallRules.CoinsAtStart + 5, machine.Connect(service).Inventory().Currencies[SmallRules.Coins]);
    }

    [Fact]
    public void Only_a_player_who_has_signed_in_replaces_a_backup_and_three_are_kept()
    {
        Play(1);
        var first = FindBackups();
        // Starts without a player leave the backups alone. Four sign-ins then push out the oldest
        // one, which is the first.
        for (var start = 0; start < 4; start++)
            machine.Start().Dispose();
        Assert.Equal(first, FindBackups());

        for (var start = 0; start < 4; start++)
            Play(1);

        Assert.Equal(3, FindBackups().Length);
        Assert.DoesNotContain(first[0], FindBackups());
    }

    /// <returns>How many deals there have been in all.</returns>
    long Play(int deals)
    {
        // Every deal has a new transaction id, so none is answered with an earlier reply. The last
        // reply is the count over all runs, and each deal must have added one coin.
        using var service = machine.Start();
        var client = machine.Connect(service);
        var count = 0L;
        for (var deal = 0; deal < deals; deal++)
            count = long.Parse(client.Call(SmallRules.DealEndpoint, $$"""{"transaction_guid":"{{Guid.NewGuid()}}"}"""));

        Assert.Equal(SmallRules.CoinsAtStart + count, client.Inventory().Currencies[SmallRules.Coins]);
        return count;
    }

    string[] FindBackups() => [.. Directory.GetFiles(machine.Folder, "service.backup.*").Order()];
}
