namespace Kelvo.Game;

/// <remarks>Before the values of a class stand the types of its members: first how each is sorted, then what that leaves open.</remarks>
sealed partial class SAVED_FILE_WRITER
{
    /// <summary>How the format sorts the types of members.</summary>
    enum KIND : byte { PRIMITIVE, STRING, OBJECT, SYSTEM_CLASS, CLASS, OBJECT_ARRAY, STRING_ARRAY, PRIMITIVE_ARRAY }

    static KIND get_kind(Type type) =>
        type.IsPrimitive ? KIND.PRIMITIVE
        : type == typeof(string) ? KIND.STRING
        : type == typeof(string[]) ? KIND.STRING_ARRAY
        : type == typeof(int[]) ? KIND.PRIMITIVE_ARRAY
        : SAVED_CLASS.is_list(type) ? KIND.SYSTEM_CLASS
        : KIND.CLASS;

    void write_details(Type type)
    {
        switch (get_kind(type))
        {
            case KIND.PRIMITIVE:
                writer.Write(get_primitive_code(type));
                break;
            case KIND.PRIMITIVE_ARRAY:
                write_details(type.GetElementType()!);
                break;
            case KIND.SYSTEM_CLASS:
                writer.Write(get_list_name(type.GetGenericArguments()[0]));
                break;
            case KIND.CLASS:
                writer.Write(SAVED_CLASS.get_name(type));
                writer.Write(library_ids[SAVED_CLASS.get_library(type)]);
                break;
        }
    }

    static byte get_primitive_code(Type type) =>
        type == typeof(bool) ? (byte)1
        : type == typeof(int) ? (byte)8
        : type == typeof(long) ? (byte)9
        : throw new NotSupportedException($"{type.Name} can't be written into a saved file");

    static string get_list_name(Type item_type) =>
        $"System.Collections.Generic.List`1[[{SAVED_CLASS.get_name(item_type)}, {SAVED_CLASS.get_library(item_type)}]]";

    // A library must have its number before the first class that refers to it.
    void declare_libraries(params Type[] types)
    {
        foreach (var library in types.Where(type => get_kind(type) == KIND.CLASS).Select(SAVED_CLASS.get_library))
        {
            if (!library_ids.TryAdd(library, last_id + 1))
                continue;

            writer.Write(LIBRARY);
            writer.Write(++last_id);
            writer.Write(library);
        }
    }
}
