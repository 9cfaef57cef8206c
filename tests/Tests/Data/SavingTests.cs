/*
 * Drives the save manager frame by frame against the embedded service and checks which cloud calls
 * leave, in which frame, and what the service holds afterwards. Most tests begin with
 * SignInAndStore, which gets the first full store out of the way and empties the request list,
 * then change Document, call save and let frames pass. Backend records the calls and can make them
 * fail. Results are read back through ReadFromService, so that they don't rest on the local copy.
 */
using Kelvo.Game;
using Kelvo.Model.Cloud;
using Kelvo.Model.Player;

namespace Kelvo.Tests.Data;

public class SavingTests : SessionTest
{
    const string Read = "get_user_data";
    const string Store = "store_user_data_1_4_0";
    const string Update = "update_user_data_1_4_0";

    [Fact]
    public void Changes_of_several_saves_leave_together_four_frames_after_the_first()
    {
        SignInAndStore();

        Document.favourite_prowler_id = ["items.prowlers.drusk"];
        // The first save starts the count of four frames. The second comes one frame later and
        // doesn't restart it: after three frames nothing has left, and the fourth brings one call
        // with both changes.
        SaveManager.save();
        Step();
        Document.cash_builder_max_win = 7000;
        SaveManager.save();
        Step(2);
        Assert.Empty(Backend.Requests);

        Step();
        var (endpoint, json) = Assert.Single(Backend.Requests);
        Assert.Equal(Update, endpoint);
        Assert.Contains("drusk", json);
        Assert.Contains("7000", json);
        // The length shows that only the changed fields travel, not the whole document.
        Assert.True(json.Length < 300, json);

        Step(10);
        Assert.False(SaveManager.have_pending_user_data_to_send());
        Assert.Equal(7000, ReadFromService().cash_builder_max_win);
    }

    [Fact]
    public void After_a_failed_send_the_whole_document_follows_and_waits_longer_each_time()
    {
        SignInAndStore();
        // These three failures use up the update and the first two reads; the third read gets
        // through.
        Backend.Failures = 3;
        Document.cash_builder_max_win = 7000;
        SaveManager.save();

        var frames = new List<int>();
        for (var frame = 1; frame <= 500; frame++)
        {
            var before = Backend.Requests.Count;
            Step();
            if (Backend.Requests.Count > before)
                frames.Add(frame);
        }

        // The update leaves at frame 4. The waits then double, 60, 120 and 240 frames, which gives
        // 64, 184 and 424. The read at 424 is answered one frame later, so the store leaves at
        // 425.
        Assert.Equal([4, 64, 184, 424, 425], frames);
        Assert.Equal([Update, Read, Read, Read, Store], Backend.Requests.Select(request => request.Endpoint));
        Assert.Equal(7000, ReadFromService().cash_builder_max_win);

        // Trouble is over: changes leave as changes again.
        Backend.Requests.Clear();
        Document.cash_builder_max_win = 8000;
        SaveManager.save();
        Step(4);
        Assert.Equal(Update, Assert.Single(Backend.Requests).Endpoint);
    }

    [Fact]
    public void What_is_saved_while_a_send_is_under_way_goes_next()
    {
        SignInAndStore();
        Document.cash_builder_max_win = 7000;
        SaveManager.save();
        Step(4);
        // No frame has passed since the first update left, so its reply is still outstanding and
        // this change has to wait for a call of its own.
        Document.cash_builder_max_win = 8000;
        SaveManager.save();

        Step(10);

        Assert.Equal([Update, Update], Backend.Requests.Select(request => request.Endpoint));
        Assert.Equal(8000, ReadFromService().cash_builder_max_win);
    }

    /// <summary>After a lost call the whole document would be sent.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_device_hears_that_another_one_has_saved_and_keeps_its_hands_off(int lostCalls)
    {
        SignInAndStore();
        SaveOnAnotherDevice();
        Backend.Failures = lostCalls;

        Document.cash_builder_max_win = 1;
        SaveManager.save();
        // A hundred frames cover both cases: the update at frame 4 and, if that one is lost, the
        // read that follows at frame 64. Either way the 1 must not replace the other device's
        // 9000.
        Step(100);

        Assert.True(BACKEND_MANAGER.playing_on_another_device.value);
        Assert.False(SaveManager.has_loaded_user_data);
        Assert.Equal(9000, ReadFromService().cash_builder_max_win);
    }

    [Fact]
    public void Closing_the_window_sends_what_waits()
    {
        SignInAndStore();
        Document.cash_builder_max_win = 7000;

        // There was no call of save for this change, so closing has to pick it up by itself.
        // Closing takes some frames, hence the loop.
        World.Application.Close();
        while (!World.Application.IsClosed)
            Step();

        Assert.Equal(7000, ReadFromService().cash_builder_max_win);
    }

    [Fact]
    public void What_waits_when_the_game_begins_again_is_in_the_document_that_it_loads()
    {
        SignInAndStore();
        Document.cash_builder_max_win = 7000;
        SaveManager.save();

        // Saving has to finish before the document is cleared. After that the 7000 can come only
        // from the service.
        Finish(SaveManager.finish_saving_async());
        SaveManager.clear_user_data();
        Finish(SaveManager.load_user_data_async());

        Assert.Equal(7000, Document.cash_builder_max_win);
    }

    [Fact]
    public void Closing_takes_a_few_seconds_at_most_when_nobody_answers()
    {
        SignInAndStore();
        Backend.IsDown = true;
        Document.cash_builder_max_win = 7000;

        World.Application.Close();
        // Six seconds at sixty frames each.
        Step(6 * 60);

        Assert.True(World.Application.IsClosed);
    }

    [Fact]
    public void A_send_that_ends_after_the_document_was_cleared_changes_nothing()
    {
        SignInAndStore();
        Document.cash_builder_max_win = 7000;
        SaveManager.save();
        Step(4);

        // The update has reached the service but its reply is still on the way. Neither that reply
        // nor the later save may bring the cleared document back.
        SaveManager.clear_user_data();
        Step(10);
        SaveManager.save();
        Step(10);

        Assert.False(SaveManager.has_loaded_user_data);
        Assert.Equal(7000, ReadFromService().cash_builder_max_win);
    }

    [Fact]
    public void What_is_loaded_again_after_failed_sends_is_not_replaced_by_nothing()
    {
        SignInAndStore();
        Backend.Failures = 3;
        Document.cash_builder_max_win = 7000;
        SaveManager.save();
        // By now the calls of frames 4, 64 and 184 have failed and the next one would be due at
        // frame 424. The 300 frames further down go past it, so an empty list proves that clearing
        // dropped the retry.
        Step(200);

        SaveManager.clear_user_data();
        SaveOnAnotherDevice();
        Finish(SaveManager.load_user_data_async());
        Backend.Requests.Clear();
        Step(300);
        Assert.Empty(Backend.Requests);

        SaveManager.save();
        Step(10);
        Assert.Equal(9000, ReadFromService().cash_builder_max_win);
    }

    [Fact]
    public void A_new_player_is_named_and_saved_in_full_by_the_first_save()
    {
        SignIn();
        Assert.Matches("^Guest[0-9]{4}$", Document.single_player_info.name);
        // The name is made up locally and costs no call until something is saved.
        Step(100);
        Assert.Empty(Backend.Requests);

        SaveManager.save();
        Step(10);

        Assert.Equal([Read, Store], Backend.Requests.Select(request => request.Endpoint));
        Assert.Equal(Document.single_player_info.name, ReadFromService().profile.name);
    }

    [Fact]
    public void A_download_is_tried_until_it_works()
    {
        // Only the session is started here, so that the failures hit the download itself; each one
        // logs an error.
        StartSession();
        Backend.Failures = 3;

        Finish(SaveManager.load_user_data_async());

        Assert.True(SaveManager.has_loaded_user_data);
        Assert.Equal(3, Errors.Count());
    }

    /// <summary>The first save after a start stores everything; from then on only changes are sent.</summary>
    void SignInAndStore()
    {
        SignIn();
        SaveManager.save();
        // Ten frames are enough for the four of waiting and for the replies to the read and the
        // store.
        Step(10);
        Backend.Requests.Clear();
    }

    void SaveOnAnotherDevice()
    {
        // Needs a document that is already stored, since it changes a copy of that one and stores
        // it whole under another device's name.
        var other = ReadFromService();
        other.current_device_id = "another device";
        other.cash_builder_max_win = 9000;
        Finish(new KelvoMicroserviceClient().store_user_data_1_4_0(WireJson.Write(other)));
    }

    /// <summary>
    /// Waits by stepping the world, so the game's own frames go on during each read.
    /// </summary>
    USER_DATA ReadFromService() =>
        WireJson.Read<USER_DATA>(Finish(new KelvoMicroserviceClient().get_user_data(BACKEND.api.Session.User.Id)))!;
}
