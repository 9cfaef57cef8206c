using System.Collections;
using System.Reflection;
using Kelvo.Model.Content;

namespace Kelvo.Service.Content;

/// <summary>Finds references that lead nowhere, so that a slip in a data file shows at start and not in the middle of a round.</summary>
static class ContentCheck
{
    public static void Run(GameContent content)
    {
        var broken = (
            from owner in content.All.Values
            from reference in ReferencesIn(owner)
            where reference.Id != "" && !WantedBy(reference).IsInstanceOfType(content.Find(reference.Id))
            select $"{owner.Id} names {reference.Id}, which is no {WantedBy(reference).Name}").ToList();

        if (broken.Count > 0)
            throw new ContentException(string.Join(Environment.NewLine, broken));
    }

    static Type WantedBy(IContentRef reference) => reference.GetType().GetGenericArguments()[0];

    static IEnumerable<IContentRef> ReferencesIn(object? value) => value switch
    {
        null or string => [],
        IContentRef reference => [reference],
        IEnumerable many => many.Cast<object>().SelectMany(ReferencesIn),
        _ when value.GetType().Assembly == typeof(ContentObject).Assembly && !value.GetType().IsEnum =>
            MembersOf(value).SelectMany(ReferencesIn),
        _ => [],
    };

    static IEnumerable<object?> MembersOf(object value) => value.GetType()
        .GetMembers(BindingFlags.Public | BindingFlags.Instance)
        .Select(member => member switch
        {
            FieldInfo field => field.GetValue(value),
            PropertyInfo { CanWrite: true } property => property.GetValue(value),
            _ => null,
        });
}
