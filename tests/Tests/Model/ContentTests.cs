/*
 * Checks small rules of the content classes: refills of energy, prices of help, text ids, ranges
 * of rewards, battle pass data and categories of questions. The tests build their content in
 * memory, with just the fields that matter, and share no state. Resolving links also needs a
 * catalogue, which the nested Catalogue plays: it answers a batched request from a fixed array and
 * counts it.
 */
using Kelvo.Model.Backend;
using Kelvo.Model.Content;
using static Kelvo.Model.Content.BATTLE_PASS_TOKEN_CONTENT;

namespace Kelvo.Tests.Model;

public class ContentTests
{
    /// <summary>
    /// At 60 seconds a unit, 119 seconds give 1 because a started unit does not count. 600 seconds
    /// are worth 10, but only 2 fit between 18 and the cap of 20. An amount of 25 is already above
    /// the cap and gains 0 rather than -5, and a rate of 0 must not end in a division by zero.
    /// </summary>
    [Theory]
    [InlineData(60, 20, 18, 600u, 2)]
    [InlineData(60, 20, 18, 119u, 1)]
    [InlineData(60, 20, 25, 600u, 0)]
    [InlineData(0, 20, 18, 600u, 0)]
    [InlineData(60, 20, 18, uint.MaxValue, 2)]
    public void Energy_comes_back_up_to_its_cap(int rate, int cap, long amount, uint seconds, long gained) =>
        Assert.Equal(gained, CURRENCIES.get_energy_gained_by_time(rate, cap, amount, seconds));

    [Fact]
    public void Every_kind_of_case_has_coins()
    {
        Assert.Equal(CURRENCIES.SUPER_RED_STAR_CASE_ID, CURRENCIES.get_currency_ref(CASE_COIN_TYPE.SUPER_RED_STAR_CASE).Id);
        // NONE gives an empty reference instead of an exception, so callers have to test IsEmpty.
        Assert.True(CURRENCIES.get_currency_ref(CASE_COIN_TYPE.NONE).IsEmpty);
    }

    static REWARD Reward(string currency, long amount) => new() { currency_reward = new(currency), amount = amount };

    /// <summary>
    /// The highest amount stands in the middle of the list, so taking the first and last reward
    /// would not pass. With a second currency the amounts cannot be compared, and the method
    /// returns false.
    /// </summary>
    [Fact]
    public void A_group_of_one_currency_has_a_range_of_amounts()
    {
        var group = new LOOTBOX_REWARD_GROUP_CONTENT { rewards = [Reward("gold", 100), Reward("gold", 500), Reward("gold", 250)] };
        Assert.True(group.get_range(out var lowest, out var highest));
        Assert.Equal((100, 500), (lowest, highest));

        group.rewards = [Reward("gold", 100), Reward("cash", 500)];
        Assert.False(group.get_range(out _, out _));
    }

    /// <summary>
    /// The article is added only where the nickname lacks it, so both spellings give the same two
    /// texts. With markup the article shrinks to the given percentage and gets a line of its own.
    /// </summary>
    [Theory]
    [InlineData("Drusk")]
    [InlineData("The Drusk")]
    public void A_prowler_has_one_article(string nickname)
    {
        var prowler = new PROWLER_CONTENT { nickname = nickname };
        Assert.Equal("The Drusk", prowler.get_long_name(false, 60));
        Assert.Equal("<size=60%>The</size><br>Drusk", prowler.get_long_name(true, 60));
    }

    /// <summary>
    /// The final pushback doubles with its parameter: 100 * 2^0 = 100 and 100 * 2^3 = 800. The
    /// headstart is 40 * 2 = 80, and the individual pushback gives 150 for 2 at a scale of 50.
    /// </summary>
    [Theory]
    [InlineData(POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK, 2, 150)]
    [InlineData(POWERUP_TYPE.FINAL_PROWLE_PUSHBACK, 0, 100)]
    [InlineData(POWERUP_TYPE.FINAL_PROWLE_PUSHBACK, 3, 800)]
    [InlineData(POWERUP_TYPE.FINAL_PROWLE_HEADSTART, 2, 80)]
    public void Help_gets_dearer(POWERUP_TYPE type, int parameter, long price)
    {
        var costs = new POWERUP_COST_CONTENT
        {
            individual_prowle_pushback_cost_scale = 50,
            final_prowle_pushback_cost_scale = 100,
            final_prowle_pushback_cost_power_base = 2,
            final_prowle_headstart_cost_scale = 40,
        };
        Assert.Equal(price, costs.get_powerup_cost(type, parameter));
    }

    /// <summary>
    /// Text ids come out in capitals whichever source they have. The suffix depends on the class:
    /// listings append _DESC, case coins _DESCRIPTION.
    /// </summary>
    [Fact]
    public void Texts_are_found_by_the_id_unless_designers_name_them()
    {
        var listing = new PROWLE_LISTING_CONTENT { Id = "listings.energy_ad" };
        Assert.Equal(("LISTINGS.ENERGY_AD", "LISTINGS.ENERGY_AD_DESC"), (listing.get_name_text_id(), listing.get_desc_text_id()));

        var coins = new CASE_COIN_CONTENT { Id = "coins", default_name_text_id = "mega" };
        Assert.Equal(("MEGA", "MEGA_DESCRIPTION"), (coins.get_default_name_text_id(), coins.get_description_text_id()));
    }

    [Fact]
    public void A_pass_is_read_from_its_property()
    {
        var property = new CurrencyProperty("data.season.1774224000", """{"tokens":700,"player_level_at_start":9,"free_rewards_claimed":[0,1]}""");
        Assert.True(BATTLE_PASS_DATA.is_data_property(property));

        // The key is the part of the property's name after the last dot and stays text; the data
        // comes from the JSON value.
        var (key, data) = BATTLE_PASS_DATA.get_epoch_and_data(property);
        Assert.Equal("1774224000", key);
        Assert.True(data.is_equal_to(new(9) { tokens = 700, free_rewards_claimed = [0, 1] }));
        // The order of claimed rewards counts: [1, 0] is not equal to [0, 1].
        Assert.False(data.is_equal_to(new(9) { tokens = 700, free_rewards_claimed = [1, 0] }));
    }

    /// <summary>
    /// Only the exact spelling of a known subject finds its category, and anything else falls back
    /// to GENERAL. "7" has a case of its own because Enum.TryParse accepts digits as a value.
    /// </summary>
    [Theory]
    [InlineData("POP_MUSIC", QUESTIONS_STYLE.QUESTION_CATEGORIES.QUESTION_CATEGORY_MUSIC)]
    [InlineData("HOBBIES", QUESTIONS_STYLE.QUESTION_CATEGORIES.QUESTION_CATEGORY_SPORT)]
    [InlineData("Pop Music", QUESTIONS_STYLE.QUESTION_CATEGORIES.QUESTION_CATEGORY_GENERAL)]
    [InlineData("INVALID", QUESTIONS_STYLE.QUESTION_CATEGORIES.QUESTION_CATEGORY_GENERAL)]
    [InlineData("7", QUESTIONS_STYLE.QUESTION_CATEGORIES.QUESTION_CATEGORY_GENERAL)]
    public void A_subject_belongs_to_a_category(string subject, QUESTIONS_STYLE.QUESTION_CATEGORIES category) =>
        Assert.Equal(category, QUESTIONS_STYLE.get_category_index_from_subject(subject));

    [Fact]
    public async Task Links_are_resolved_together_and_foreign_content_is_left_out()
    {
        var links = new CONTENT_LINK_DICTIONARY<string, PROWLER_CONTENT>
        {
            ["one"] = new("drusk"),
            ["two"] = new("drusk"),
            ["other"] = new("gold"),
        };
        // A name that is taken keeps its first link: "one" still resolves to the prowler below.
        Assert.False(links.try_add("one", new("gold")));

        var catalogue = new Catalogue(new PROWLER_CONTENT { Id = "drusk" }, new CurrencyContent { Id = "gold" });
        var contents = await links.resolve_async(catalogue);

        // "other" leads to a currency, not to a PROWLER_CONTENT, so its key is missing from the
        // result and no exception is thrown.
        Assert.Equal(["one", "two"], contents.Keys.Order());
        Assert.Same(contents["one"], contents["two"]);
        Assert.Equal(1, catalogue.NumRequests);
    }

    sealed class Catalogue(params ContentObject[] contents) : IContentCatalogue
    {
        public int NumRequests { get; private set; }

        public Task<IReadOnlyList<ContentEntry>> GetManifest(string query = "") => throw new NotSupportedException();

        public Task<ContentObject> Get(string id) => throw new NotSupportedException();

        /// <summary>
        /// Ignores batchSize and counts one request per call. Single throws for an id that is not
        /// in the array, so a test must supply all content that its links name.
        /// </summary>
        public Task<IReadOnlyList<ContentObject>> Get(IEnumerable<string> ids, int batchSize = 50)
        {
            NumRequests++;
            return Task.FromResult<IReadOnlyList<ContentObject>>([.. ids.Select(id => contents.Single(content => content.Id == id))]);
        }
    }
}
