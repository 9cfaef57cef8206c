using System.Formats.Nrbf;
using System.Reflection;
using System.Runtime.Serialization;

namespace Kelvo.Game;

/// <summary>
/// Reads what <see cref="SAVED_FILE_WRITER"/> has written. The file lies where anybody can change it, so it is taken apart
/// without making anything, and then only the records that the caller's class names are filled from it.
/// </summary>
sealed class SAVED_FILE_READER
{
    readonly long max_items;

    SAVED_FILE_READER(long max_items) => this.max_items = max_items;

    /// <exception cref="Exception">The file is damaged, or holds something else.</exception>
    public static T read<T>(Stream file) where T : class, new() =>
        // Each item takes at least a byte, so a file that claims more is lying.
        (T)new SAVED_FILE_READER(file.Length).read_record(NrbfDecoder.DecodeClassRecord(file), typeof(T));

    object read_record(ClassRecord saved, Type type)
    {
        var saved_class = SAVED_CLASS.of(type);
        if (saved.TypeName.FullName != saved_class.name)
            throw new SerializationException($"It holds {saved.TypeName.FullName} instead of {saved_class.name}");

        var record = Activator.CreateInstance(type)!;

        // What an older file lacks keeps its default.
        foreach (var field in saved_class.fields)
        {
            if (saved.HasMember(field.Name) && saved.GetRawValue(field.Name) is { } value)
                field.SetValue(record, read_member(value, field));
        }

        return record;
    }

    object read_member(object value, FieldInfo field) =>
        SAVED_CLASS.is_secret(field) ? SECRETS.reveal((string)value) : read_value(value, field.FieldType);

    object read_value(object value, Type type) => value switch
    {
        SZArrayRecord<string> texts when type == typeof(string[]) => check(texts).GetArray(allowNulls: false),
        SZArrayRecord<int> numbers when type == typeof(int[]) => check(numbers).GetArray(),
        ClassRecord member when type.IsEnum => Enum.ToObject(type, member.GetInt32(SAVED_FILE_WRITER.ENUM_VALUE)),
        ClassRecord list when SAVED_CLASS.is_list(type) => read_list(list, type),
        ClassRecord record => read_record(record, type),
        _ when value.GetType() == type => value,
        _ => throw new SerializationException($"A {type.Name} was expected"),
    };

    object read_list(ClassRecord saved, Type type)
    {
        var list = (System.Collections.IList)Activator.CreateInstance(type)!;
        var items = check((SZArrayRecord<SerializationRecord>)saved.GetArrayRecord("_items")!).GetArray(allowNulls: true);

        foreach (var item in items.Take(saved.GetInt32("_size")))
            list.Add(read_record((ClassRecord)item!, type.GetGenericArguments()[0]));

        return list;
    }

    A check<A>(A array) where A : ArrayRecord =>
        array.Lengths[0] <= max_items ? array : throw new SerializationException("An array is longer than the file");
}
