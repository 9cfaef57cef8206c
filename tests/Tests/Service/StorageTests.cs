/*
 * Damages, deletes or locks the files of a saved game and checks what the next start makes of
 * them. Amounts of coins tell which copy was used: a new game has 10, and each run of
 * PlayToFifteenCoins adds 5 and leaves a numbered backup when the service closes. Some tests go
 * through the whole service by way of ServiceMachine, while others use DataFiles, Database or
 * Schema directly to reach single steps. Files are tampered with only after the service that wrote
 * them has closed.
 */
using Kelvo.Service.Storage;

namespace Kelvo.Tests.Service;

public class StorageTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(0.5)]
    public void A_damaged_saved_game_is_set_aside_and_the_last_backup_goes_on(double place)
    {
        using var machine = new ServiceMachine();
        PlayToFifteenCoins(machine);
        // Place 0 destroys the beginning of the file, where SQLite keeps its header. Place 0.5
        // leaves the header whole, so the damage has to be found further inside.
        Damage(machine.DataFile, place);

        using var service = machine.Start();

        Assert.Equal(15, machine.Connect(service).Inventory().Currencies[SmallRules.Coins]);
        Assert.True(File.Exists(Path.Combine(machine.Folder, "service.damaged.1.db")));
        // Single demands exactly one logged error and hands it on to the check of the file name.
        Assert.Contains("service.damaged.1.db", Assert.Single(machine.Errors));
        Assert.StartsWith("Your saved game was damaged.\nYou go on with the copy of ", service.Notice);
    }

    [Fact]
    public void When_the_backup_is_damaged_too_a_new_game_begins_and_nothing_is_deleted()
    {
        using var machine = new ServiceMachine();
        PlayToFifteenCoins(machine);
        Damage(machine.DataFile, 0);
        Damage(Path.Combine(machine.Folder, "service.backup.1.db"), 0);

        using var service = machine.Start();

        // 10 is what a new player starts with, so nothing came from either damaged file. Both must
        // still be there under new names.
        Assert.Equal(10, machine.Connect(service).Inventory().Currencies[SmallRules.Coins]);
        Assert.Equal(2, Directory.GetFiles(machine.Folder, "service.damaged.*.db").Length);
    }

    [Fact]
    public void A_lost_saved_game_comes_back_from_the_backup_of_the_last_minutes()
    {
        using var machine = new ServiceMachine();
        using (var service = machine.Start())
        {
            var client = machine.Connect(service);
            client.Call("earn", """{"amount":5}""");
            machine.Clock.Now += TimeSpan.FromMinutes(10);
            client.Pump();
        }
        // The service was closed by the block above; Windows would not delete a file that is still
        // open.
        File.Delete(machine.DataFile);

        using var restarted = machine.Start();

        Assert.Equal(15, machine.Connect(restarted).Inventory().Currencies[SmallRules.Coins]);
    }

    [Fact]
    public void Copies_with_nothing_in_them_are_no_saved_game_and_push_no_older_one_out()
    {
        using var machine = new ServiceMachine();
        PlayToFifteenCoins(machine);
        // Fills numbers 2 to 5 with empty files, newer by number than the one real backup.
        for (var number = 2; number < 6; number++)
            File.WriteAllText(Backup(machine, number), "");

        using (var service = machine.Start())
            machine.Connect(service);
        Assert.True(File.Exists(Backup(machine, 1)));

        // Takes away the backup that the last run may have added. Number 1 is then the only one
        // with a game in it, so 15 coins show that the empty ones were passed over.
        File.Delete(Backup(machine, 6));
        File.Delete(machine.DataFile);
        using var restarted = machine.Start();
        Assert.Equal(15, machine.Connect(restarted).Inventory().Currencies[SmallRules.Coins]);
    }

    /// <summary>Files come back protected from a disc, and belong to another user once the game was started with more rights.</summary>
    [Theory]
    [InlineData(new[] { "service.db", "service.db-wal" }, true, 25, null)]
    [InlineData(new[] { "service.db" }, true, 25, null)]
    [InlineData(new[] { "service.db-wal" }, true, 25, null)]
    [InlineData(new[] { "service.db" }, false, 20, "unreadable")]
    [InlineData(new[] { "service.db-wal" }, false, 20, "unreadable")]
    [InlineData(new[] { "service.backup.2.db" }, true, 20, "missing")]
    [InlineData(new[] { "service.backup.2.db" }, false, 15, "missing")]
    public void Protected_files_keep_nobody_out(string[] names, bool canBeRead, long coins, string? loss)
    {
        // Windows has no short word for it.
        if (OperatingSystem.IsWindows() && !canBeRead)
            return;

        // The live files hold 25 coins, backup 2 holds 20 and backup 1 holds 15. Files that are
        // only write-protected still give 25. If the database or its log cannot be read, backup 2
        // steps in with 20, and if the database is missing and backup 2 is unreadable, backup 1
        // gives 15.
        using var machine = KilledAtTwentyFiveCoins();
        if (loss == "missing")
            File.Delete(machine.DataFile);
        using var user = new OrdinaryUser(machine.Folder);
        var files = new DataFiles(machine.Folder, machine.Errors.Add);
        foreach (var name in names)
            OrdinaryUser.Protect(Path.Combine(machine.Folder, name), canBeRead);

        // The second pass shows that the first one left files behind that can be opened and
        // written again.
        for (var start = 0; start < 2; start++)
        {
            using var database = files.Open();
            Assert.Equal([coins], database.Read("SELECT amount FROM wallet", row => row.GetInt64(0)));
            // Changes no value but needs write access, so a database opened only for reading would
            // fail here.
            database.Run("UPDATE wallet SET properties = properties");
        }
        // A missing notice compares as false, which is what is expected when nothing was lost.
        Assert.Equal(loss != null, files.Notice?.StartsWith($"Your saved game was {loss}.") == true);
    }

    [Fact]
    public void What_changes_while_a_backup_is_made_is_in_the_backup()
    {
        using var machine = new ServiceMachine();
        var files = new DataFiles(machine.Folder, machine.Errors.Add);
        using (var database = files.Open())
        {
            database.InTransaction(() =>
            {
                // About a megabyte of records, enough for the backup to need more than the two
                // steps taken below.
                for (var account = 0; account < 1_000; account++)
                    database.Run("INSERT INTO records VALUES ($1, 'name', $2, seal_of($1, 'name', $2))", account, new string('x', 1_000));
            });
            var next = files.BackUp(database);
            // Each call copies a part and returns true while more is to come, so the backup is now
            // begun but not finished.
            Assert.True(next() && next());
            // Takes a row from each end of the table, so the change can touch what is copied
            // already and what is not. The seal is computed again because it covers the value.
            database.Run("UPDATE records SET value = 'changed', seal = seal_of(account, name, 'changed') WHERE account IN (0, 999)");
            while (next())
            {
            }
        }

        using var backup = new Database(Path.Combine(machine.Folder, "service.backup.1.db"));
        Assert.Equal([0, 999], backup.Read("SELECT account FROM records WHERE value = 'changed'", row => row.GetInt32(0)));
    }

    [Fact]
    public void A_data_folder_that_cannot_be_used_is_told_to_the_player()
    {
        using var machine = new ServiceMachine();
        var taken = Path.Combine(machine.Folder, "file");
        // A file now stands where the data folder should be, so the folder can be neither made nor
        // used.
        File.WriteAllText(taken, "");

        Assert.Contains(taken, Assert.Throws<SavedGameException>(() => new DataFiles(taken, machine.Errors.Add).Open()).Message);
    }

    [Fact]
    public void A_second_game_on_the_same_saved_game_is_turned_away()
    {
        using var machine = new ServiceMachine();
        using var service = machine.Start();

        Assert.Throws<SavedGameException>(() => machine.Start());
        // The refused start must not have harmed the first service, which still has to answer.
        machine.Connect(service).Call("earn", """{"amount":5}""");
    }

    [Fact]
    public void An_older_database_is_brought_up_to_date_with_all_that_is_in_it_and_a_newer_one_is_left_alone()
    {
        using var machine = new ServiceMachine();
        PlayToFifteenCoins(machine);
        // One step more than the program knows, which makes the database look as if a later
        // version had written it.
        string[] newerSteps = [.. Schema.Steps, "ALTER TABLE wallet ADD COLUMN colour TEXT"];

        using (var database = new Database(machine.DataFile))
        {
            Schema.Update(database, newerSteps);
            // The old row has kept its 15 coins and has nothing in the new column.
            Assert.Equal([15], database.Read("SELECT amount FROM wallet WHERE colour IS NULL", row => row.GetInt64(0)));
        }

        Assert.Throws<SavedGameException>(() => machine.Start());
        // A newer database is refused but not taken for a damaged one, so it keeps its name.
        Assert.Empty(Directory.GetFiles(machine.Folder, "service.damaged*"));
    }

    /// <summary>With copies of when there were 15 and 20.</summary>
    static ServiceMachine KilledAtTwentyFiveCoins()
    {
        var killed = new ServiceMachine();
        using var machine = new ServiceMachine();
        PlayToFifteenCoins(machine);
        // Goes on from the saved 15, so this run ends with 20 despite the method's name.
        PlayToFifteenCoins(machine);
        using var service = machine.Start();
        machine.Connect(service).Call("earn", """{"amount":5}""");
        // Copied while the service is still running, so changes that so far stand only in the
        // write-ahead log come along, as after a crash. The first machine is deleted on return,
        // and the caller disposes of the copy.
        foreach (var file in Directory.GetFiles(machine.Folder))
            File.Copy(file, Path.Combine(killed.Folder, Path.GetFileName(file)));
        return killed;
    }

    static string Backup(ServiceMachine machine, int number) => Path.Combine(machine.Folder, $"service.backup.{number}.db");

    /// <summary>
    /// Reaches 15 only on a new machine, 10 + 5. Closing the service at the end writes the backup
    /// and frees the files.
    /// </summary>
    static void PlayToFifteenCoins(ServiceMachine machine)
    {
        using var service = machine.Start();
        machine.Connect(service).Call("earn", """{"amount":5}""");
    }

    static void Damage(string path, double place)
    {
        // OpenWrite does not shorten the file, so the 5,000 bytes replace what was there and the
        // rest stays. In a file of 40,000 bytes, place 0.5 overwrites from 20,000 up to 25,000.
        using var file = File.OpenWrite(path);
        file.Position = (long)(file.Length * place);
        file.Write(Enumerable.Repeat((byte)0xA5, 5_000).ToArray());
    }
}
