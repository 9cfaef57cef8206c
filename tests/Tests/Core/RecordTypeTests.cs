/*
 * Checks two reflection helpers on types alone, without instances: whether a type and what it
 * contains can be default constructed, and which type a dotted path ends at.
 */
using Kelvo.Game;
using Kelvo.Model;
using Kelvo.Model.Player;

namespace Kelvo.Tests.Core;

public class RecordTypeTests : GameTest
{
    class WITHOUT_DEFAULT(int number)
    {
        public int number = number;
    }

    /// <summary>
    /// HOLDER can itself be constructed; only the element type of its list makes the check fail.
    /// </summary>
    class HOLDER
    {
        public List<WITHOUT_DEFAULT> faulty = [];
    }

    [Fact]
    public void The_players_document_can_be_made_empty_before_it_is_filled()
    {
        Assert.True(BASE_UTILITIES.is_default_constructable(typeof(USER_DATA)), string.Join('\n', Host.Lines));
        Assert.False(BASE_UTILITIES.is_default_constructable(typeof(HOLDER)));
    }

    [Fact]
    public void A_path_into_the_document_leads_through_lists_to_the_type_there() =>
        Assert.Equal(typeof(int), BASE_UTILITIES.get_field_or_property_type(typeof(HOLDER), "faulty.2.number"));
}
