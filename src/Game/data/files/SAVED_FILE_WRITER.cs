/*
 * Turns a tree of records into bytes, one object after another. write_all writes the root and then
 * empties a queue: write_object picks the layout by runtime type, and write_member puts simple
 * values, texts and enums in place but leaves a numbered reference for anything larger and queues
 * it. Objects, texts, enums and libraries share one run of numbers. Nothing remembers what was
 * already written, so an object held twice is written twice, and a record that holds itself would
 * never come to an end.
 */
using System.Text;

namespace Kelvo.Game;

/// <summary>
/// Writes a record, and all records that it holds, in the published binary serialisation format [MS-NRBF]: each class
/// with its name, its library and its members, each object under a number by which others refer to it.
/// </summary>
sealed partial class SAVED_FILE_WRITER
{
    /// <summary>The one member of an enum value.</summary>
    public const string ENUM_VALUE = "value__";

    const int ROOT_ID = 1;
    const int NO_HEADER = -1;

    // Kinds of blocks.
    const byte HEADER = 0;
    const byte SYSTEM_CLASS_WITH_MEMBERS = 4;
    const byte CLASS_WITH_MEMBERS = 5;
    const byte STRING = 6;
    const byte OBJECT_ARRAY = 7;
    const byte REFERENCE = 9;
    const byte NULL = 10;
    const byte END = 11;
    const byte LIBRARY = 12;
    const byte PRIMITIVE_ARRAY = 15;
    const byte STRING_ARRAY = 17;

    readonly BinaryWriter writer;
    readonly Dictionary<string, int> library_ids = [];
    readonly Queue<(int id, object value)> waiting = [];
    /// <summary>
    /// The root has taken 1, so the first library, text or object after it gets 2.
    /// </summary>
    int last_id = ROOT_ID;

    SAVED_FILE_WRITER(Stream stream) => writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);

    public static byte[] write(object root)
    {
        using var stream = new MemoryStream();
        new SAVED_FILE_WRITER(stream).write_all(root);
        return stream.ToArray();
    }

    void write_all(object root)
    {
        // The type of each constant sets its width: one byte here, then four ints of four bytes,
        // 17 bytes in all.
        writer.Write(HEADER);
        writer.Write(ROOT_ID);
        writer.Write(NO_HEADER);
        writer.Write(1);
        writer.Write(0);

        waiting.Enqueue((ROOT_ID, root));
        while (waiting.TryDequeue(out var next))
            write_object(next.id, next.value);

        writer.Write(END);
        writer.Flush();
    }

    void write_object(int id, object value)
    {
        var type = value.GetType();

        // A string[] is also an object[] in C#, so it must be tested first, or it would get the
        // layout for records.
        if (value is string[] texts)
            write_texts(id, texts);
        else if (value is int[] numbers)
            write_numbers(id, numbers);
        else if (value is object[] items)
            write_items(id, items);
        else if (SAVED_CLASS.is_list(type))
            write_list(id, (System.Collections.IList)value, type.GetGenericArguments()[0]);
        else
            write_record(id, value, SAVED_CLASS.of(type));
    }

    void write_record(int id, object value, SAVED_CLASS saved_class)
    {
        var types = Array.ConvertAll(saved_class.fields, field => field.FieldType);
        // This has to come before the class begins, since a library block can't stand among its
        // members. It also covers enum fields, whose library write_member looks up without
        // declaring it.
        declare_libraries([value.GetType(), .. types]);
        write_class(CLASS_WITH_MEMBERS, id, saved_class.name, Array.ConvertAll(saved_class.fields, field => field.Name), types);
        writer.Write(library_ids[saved_class.library]);

        foreach (var field in saved_class.fields)
        {
            var member = field.GetValue(value);
            // hide gives an empty text when no key can be kept, so the secret itself never reaches
            // the file.
            write_member(SAVED_CLASS.is_secret(field) ? SECRETS.hide((string)member!) : member);
        }
    }

    // A list is written with the members that the platform's own class has: its elements, their count, and a counter of changes.
    void write_list(int id, System.Collections.IList list, Type item_type)
    {
        declare_libraries(item_type);
        write_class(SYSTEM_CLASS_WITH_MEMBERS, id, get_list_name(item_type), ["_items", "_size", "_version"], [item_type.MakeArrayType(), typeof(int), typeof(int)]);

        // The array is exactly as long as the list, so _size equals its length and no empty places
        // follow. The cast needs items of a reference type; a list of int would throw here.
        var items = (object[])Array.CreateInstance(item_type, list.Count);
        list.CopyTo(items, 0);
        write_member(items);
        writer.Write(items.Length);
        writer.Write(0);
    }

    void write_class(byte kind, int id, string name, string[] member_names, Type[] member_types)
    {
        writer.Write(kind);
        writer.Write(id);
        writer.Write(name);
        writer.Write(member_names.Length);

        foreach (var member_name in member_names)
            writer.Write(member_name);

        foreach (var type in member_types)
            writer.Write((byte)get_kind(type));

        // The kinds of all members come first, then the details, so the two loops can't be merged.
        // For a list of records that is 4, 0, 0, then the array's class name and library number,
        // then 8 and 8.
        foreach (var type in member_types)
            write_details(type);
    }

    void write_texts(int id, string[] texts)
    {
        writer.Write(STRING_ARRAY);
        writer.Write(id);
        writer.Write(texts.Length);

        foreach (var text in texts)
            write_member(text);
    }

    void write_numbers(int id, int[] numbers)
    {
        writer.Write(PRIMITIVE_ARRAY);
        writer.Write(id);
        writer.Write(numbers.Length);
        write_details(typeof(int));

        foreach (var number in numbers)
            writer.Write(number);
    }

    void write_items(int id, object[] items)
    {
        var item_type = items.GetType().GetElementType()!;
        writer.Write(OBJECT_ARRAY);
        writer.Write(id);
        writer.Write((byte)0);
        writer.Write(1);
        writer.Write(items.Length);
        writer.Write((byte)get_kind(item_type));
        write_details(item_type);

        foreach (var item in items)
            write_member(item);
    }

    void write_member(object? value)
    {
        switch (value)
        {
            case null:
                writer.Write(NULL);
                break;
            case bool truth:
                writer.Write(truth);
                break;
            // Plain values carry no marker, because the class has already announced their types. A
            // new primitive type needs a case here and a code in get_primitive_code, which throws
            // for those it doesn't know.
            case int number:
                writer.Write(number);
                break;
            case long number:
                writer.Write(number);
                break;
            case string text:
                writer.Write(STRING);
                writer.Write(++last_id);
                writer.Write(text);
                break;
            case Enum member:
                // Each enum value repeats its whole class description under a new number. A value
                // outside the range of int throws in the conversion below.
                write_class(CLASS_WITH_MEMBERS, ++last_id, SAVED_CLASS.get_name(member.GetType()), [ENUM_VALUE], [typeof(int)]);
                writer.Write(library_ids[SAVED_CLASS.get_library(member.GetType())]);
                writer.Write(Convert.ToInt32(member));
                break;
            default:
                // The number is given out now and travels with the object through the queue, so
                // the object later appears under the number that this reference names.
                writer.Write(REFERENCE);
                writer.Write(++last_id);
                waiting.Enqueue((last_id, value));
                break;
        }
    }
}
