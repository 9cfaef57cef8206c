/*
 * Checks how long the static template cache keeps a template and what it does when asked for one
 * it does not have. Claims are made with cache and given back with un_cache, while objects made by
 * instantiate keep the template too. The tests detect a release by asking the world's files for
 * the prototype and comparing identity.
 */
using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Tests.Screens;

public class TemplateCacheTests : GameTest
{
    const string Template = "GoldVisual";

    readonly Node parent;

    public TemplateCacheTests() : base(withAssets: true)
    {
        parent = AddRoot("parent");
    }

    [Fact]
    public void A_template_is_kept_until_its_last_claim_and_its_last_object_are_gone()
    {
        ADDRESSABLE_CACHE.cache(Template, "shop");
        ADDRESSABLE_CACHE.cache(Template, "case");
        var first = ADDRESSABLE_CACHE.instantiate(Template, parent)!;
        var second = ADDRESSABLE_CACHE.instantiate(Template, parent)!;
        var kept = World.Files.Prototype(Template);

        ADDRESSABLE_CACHE.un_cache(Template);
        ADDRESSABLE_CACHE.un_cache(Template);
        first.Destroy();
        World.Step();
        // Both claims are back and the first object is gone, but the second still holds the
        // template. Getting the same prototype proves that it was not released; after the second
        // object goes, a new one is made.
        Assert.Same(kept, World.Files.Prototype(Template));

        second.Destroy();
        World.Step();
        Assert.NotSame(kept, World.Files.Prototype(Template));
    }

    [Theory]
    [InlineData("", null)]
    [InlineData(Template, "Instantiate called on an asset that has not been cached.")]
    public void What_was_not_claimed_makes_no_object(string template, string? error)
    {
        Assert.Null(ADDRESSABLE_CACHE.instantiate(template, parent));
        // An empty name is passed over in silence, while an unclaimed one logs exactly this
        // message. SingleOrDefault would throw if there were more than one line.
        Assert.Equal(error, Host.Lines.Select(line => line.Message).SingleOrDefault());
    }

    [Fact]
    public async Task A_template_that_is_missing_makes_no_object_and_stops_nobody()
    {
        Assert.Null(await ADDRESSABLE_CACHE.cache_and_instantiate_async("NoSuchVisual", parent, false, "shop"));
        // The claim on a missing template can be given back like another one, without an
        // exception.
        ADDRESSABLE_CACHE.un_cache("NoSuchVisual");
    }
}
