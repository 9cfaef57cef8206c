/*
 * Checks that the local save file survives a round trip, hides tokens and copes with damage. Each
 * test writes through SAVE_MANAGER or puts raw bytes at the same path, then loads again.
 * Unreadable content is moved aside and gives null, unless an earlier good copy can stand in.
 */
using Kelvo.Game;

namespace Kelvo.Tests.Data;

public sealed class LocalFileTests : GameTest
{
    const string FileName = "app_data";

    string FilePath => Path.Combine(Host.DataFolder, FileName);

    [Fact]
    public void Everything_that_is_saved_is_there_again()
    {
        var saved = MakeRecord();
        SAVE_MANAGER.save_body(FileName, saved);

        Assert.Equivalent(saved, SAVE_MANAGER.load_body<APP_DATA>(FileName), strict: true);
    }

    [Fact]
    public void Tokens_cannot_be_read_out_of_the_file()
    {
        SAVE_MANAGER.save_body(FileName, MakeRecord());

        var text = File.ReadAllText(FilePath);
        // Finding an ordinary value in clear shows that the search works on this format, so that
        // not finding the tokens means something.
        Assert.Contains("items.stage", text);
        Assert.DoesNotContain("secret", text);
    }

    public static TheoryData<string, byte[]> BadFiles => new()
    {
        { "empty", [] },
        { "noise", [.. Enumerable.Range(0, 500).Select(i => (byte)(i * 37))] },
        { "another class", [0, 1, 0, 0, 0, 255, 255, 255, 255, 1, 0, 0, 0, 0, 0, 0, 0, 4, 1, 0, 0, 0, 6, .. "Bitmap"u8, 0, 0, 0, 0, 11] },
    };

    [Theory]
    [MemberData(nameof(BadFiles))]
    public void A_file_that_makes_no_sense_is_set_aside_and_play_begins_anew(string what, byte[] content)
    {
        File.WriteAllBytes(FilePath, content);

        Assert.True(SAVE_MANAGER.load_body<APP_DATA>(FileName) == null, what);

        Assert.Single(Host.Lines);
        Assert.False(File.Exists(FilePath));
        // The bad file is moved, not altered, so its content can still be examined.
        Assert.Equal(content, File.ReadAllBytes(FilePath + ".damaged"));
    }

    [Fact]
    public void However_a_file_was_cut_off_the_last_good_copy_is_used()
    {
        SAVE_MANAGER.save_body(FileName, MakeRecord());
        var whole = File.ReadAllBytes(FilePath);

        // Starts with an empty file and cuts 97 bytes later each time, which samples many places
        // without trying every length.
        for (var length = 0; length < whole.Length; length += 97)
        {
            // The whole file is put back and loaded before each cut, so every round begins with a
            // good state to fall back on.
            File.WriteAllBytes(FilePath, whole);
            Assert.NotNull(SAVE_MANAGER.load_body<APP_DATA>(FileName));
            File.WriteAllBytes(FilePath, whole[..length]);

            Assert.Equal(21, SAVE_MANAGER.load_body<APP_DATA>(FileName)?.player_age);
        }
    }

    [Fact]
    public void A_save_that_fails_costs_one_line_and_the_next_one_works()
    {
        // A folder with the file's name makes the save fail; deleting it clears the way for the
        // next one.
        Directory.CreateDirectory(FilePath);
        SAVE_MANAGER.save_body(FileName, MakeRecord());
        Assert.Single(Host.Lines);

        Directory.Delete(FilePath);
        SAVE_MANAGER.save_body(FileName, MakeRecord());
        Assert.Equal(21, SAVE_MANAGER.load_body<APP_DATA>(FileName)?.player_age);
    }

    /// <summary>
    /// Values are chosen to strain the format: an id beyond 32 bits, the largest long, letters
    /// outside ASCII, and an event left at its defaults. Both tokens contain the word that the file
    /// is searched for.
    /// </summary>
    static APP_DATA MakeRecord() => new()
    {
        music_disabled = true,
        user_id = 5_000_000_000,
        stage_listing_ref_id = "items.stage",
        individual_prowle_state = APP_DATA.INDIVIDUAL_PROWLE_STATE.PROWLER_SELECTION,
        google_user_info = new() { user_id = "somebody", id_token = "secret 1" },
        gc_token = "secret 2",
        player_age = 21,
        standard_question_pack = new() { question_ids_array = ["Q1", "Q2 – ü"], num_times_question_used_array = [3, 0], total_questions_asked = 3 },
        last_reviewed_version = "1.4.0",
        events_data = [new() { event_entry_id = "events.a", event_end_epoch = long.MaxValue, preview_event_seen = true }, new()],
    };
}
