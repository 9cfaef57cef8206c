/*
 * Checks how RETRY_ENDPOINT repeats calls while the backend fails on demand. The backend records
 * the requests it gets, and the constructor's listener records what the connection popup is told.
 */
using System.Text.Json;
using Kelvo.Game;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using static Kelvo.Game.NO_CONNECTION_POPUP;

namespace Kelvo.Tests.Data;

public sealed class RetryTests : SessionTest
{
    readonly List<SHOW_TYPE> told = [];
    readonly KelvoMicroserviceClient client = new();

    public RetryTests() => show_or_hide_delegate.add((type, _) => told.Add(type));

    [Fact]
    public void A_call_is_tried_until_it_works_always_with_the_same_transaction()
    {
        SignIn();
        // Signing in may already have told the popup something.
        told.Clear();
        Backend.Failures = 2;

        var call = RETRY_ENDPOINT.call(client.validate_inventory, new VOID_PARAMETER(), "validate_inventory");
        // This is lazy: the frames run only while the assertion below enumerates it, so it must be
        // enumerated once. Two attempts fall in the first second and the third, which succeeds, in
        // the third second.
        var requestsBySecond = Enumerable.Range(0, 4).Select(_ =>
        {
            Step(60);
            return Backend.Requests.Count;
        });

        Assert.Equal([2, 2, 3, 3], requestsBySecond);
        Assert.True(Finish(call).success);
        Assert.Single(Backend.Requests.Select(request => JsonDocument.Parse(request.Json).RootElement.GetProperty("transaction_guid").GetString()).Distinct());
        Assert.Equal([SHOW_TYPE.SHOW, SHOW_TYPE.ERROR, SHOW_TYPE.ERROR, SHOW_TYPE.HIDE], told);
    }

    [Fact]
    public void A_refusal_is_an_answer_and_is_not_asked_again()
    {
        SignIn();

        var reply = Finish(RETRY_ENDPOINT.call(client.buy_energy, new ContentRef<ListingContent>("listings.nonsense"), "buy_energy"));

        // A refusal arrives as a response code, so the call counts as completed.
        Assert.NotEqual(BUY_ENERGY_RESPONSE_CODE.SUCCESS, reply.code);
        Assert.Single(Backend.Requests);
    }

    [Fact]
    public void A_silent_call_says_nothing_however_often_it_fails()
    {
        SignIn();
        told.Clear();
        Backend.Failures = 1;

        Finish(RETRY_ENDPOINT.call(client.milestone_calendar, "milestone_calendar", silent: true));

        Assert.Empty(told);
    }
}
