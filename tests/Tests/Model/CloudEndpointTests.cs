/*
 * Pins down how cloud calls are written and read as text. One test sends sample values through the
 * endpoints in CloudEndpoints.All, so one added there is covered without a change here. The others
 * fix exact bodies and the edge cases of reading: missing members, unknown members, bare text and
 * empty bodies.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Model;

public class CloudEndpointTests
{
    public static TheoryData<string> AllEndpoints => [.. CloudEndpoints.All.Select(endpoint => endpoint.Name)];

    [Theory, MemberData(nameof(AllEndpoints))]
    public void Arguments_and_reply_arrive_as_they_were_sent(string name)
    {
        var endpoint = CloudEndpoints.Find(name)!;
        var arguments = endpoint.Arguments.Select(argument => SampleValues.Of(argument.Type)).ToArray();

        var sent = endpoint.WriteArguments(arguments);
        // Compares texts rather than objects, because what is read back are new instances that
        // need not equal the samples.
        Assert.Equal(sent, endpoint.WriteArguments(endpoint.ReadArguments(sent)));

        if (endpoint.Reply == null)
            return;

        var reply = endpoint.WriteReply(SampleValues.Of(endpoint.Reply));
        // The reply type is known only at run time, so the generic ReadReply is bound to it by
        // reflection.
        var read = endpoint.GetType().GetMethod(nameof(CloudEndpoint.ReadReply))!.MakeGenericMethod(endpoint.Reply);
        Assert.Equal(reply, endpoint.WriteReply(read.Invoke(endpoint, [reply])));
    }

    /// <summary>
    /// Fixes the names and order of members: enums are written as numbers, references as their bare
    /// id, and a null argument is written out, not dropped.
    /// </summary>
    public static TheoryData<string, object?[], string> Bodies => new()
    {
        { "get_leaderboards_1_0_2", [], "{}" },
        { "send_mail_to_self", [false], """{"include_rewards":false}""" },
        {
            "claim_battle_pass_rewards",
            [new BATTLE_PASS_CLAIM_REWARDS_PARAMETER { pass_type = BATTLE_PASS_CLAIM_REWARDS_PARAMETER.PASS_TYPE.PREMIUM }, "id"],
            """{"parameter":{"reward_index":0,"pass_type":1},"transaction_guid":"id"}"""
        },
        {
            "buy_energy",
            [new ContentRef<ListingContent>("listings.energy_gold"), null],
            """{"listing_ref":"listings.energy_gold","transaction_guid":null}"""
        },
    };

    [Theory, MemberData(nameof(Bodies))]
    public void A_call_is_one_object_with_a_member_for_each_argument(string endpoint, object?[] arguments, string body) =>
        Assert.Equal(body, CloudEndpoints.Find(endpoint)!.WriteArguments(arguments));

    /// <summary>
    /// The member in this body fills neither argument, so they become null and 0.
    /// </summary>
    [Fact]
    public void A_call_that_lacks_arguments_is_read_with_their_defaults() =>
        Assert.Equal([null, 0], CloudEndpoints.Find("cheat_set_prowler_rank")!.ReadArguments("""{"new":[1]}"""));

    /// <summary>
    /// A JSON string loses its quotes and escapes; other text, even an object, is passed on as it
    /// is.
    /// </summary>
    [Theory]
    [InlineData("""{"tier":3}""", """{"tier":3}""")]
    [InlineData("\"say \\\"hello\\\"\"", "say \"hello\"")]
    [InlineData("", "")]
    public void Text_is_read_with_and_without_quotes(string body, string text) =>
        Assert.Equal(text, CloudEndpoints.Find("get_user_data")!.ReadReply<string>(body));

    [Fact]
    public void A_reply_keeps_the_defaults_of_what_it_lacks()
    {
        // The body lacks success, yet it must be true: the default comes from the record, not from
        // bool.
        var reply = CloudEndpoints.Find("validate_inventory")!.ReadReply<GENERIC_RESPONSE>("""{"unknown":{"a":1}}""");
        Assert.Equal(new GENERIC_RESPONSE { success = true, message = "" }, reply);

        var results = CloudEndpoints.Find("energy_cash_builder_apply_results_with_params")!
            .ReadReply<CASH_BUILDER_APPLY_RESULTS_RESPONSE>("""{"winnings":600}""")!;
        Assert.Equal(600, results.winnings);
        Assert.Null(results.leaderboard_response);
    }

    /// <summary>
    /// Both bodies must give null, not a record filled with defaults.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    public void An_empty_body_is_no_record(string body) =>
        Assert.Null(CloudEndpoints.Find("get_battle_pass")!.ReadReply<GET_BATTLE_PASS_RESPONSE>(body));
}
