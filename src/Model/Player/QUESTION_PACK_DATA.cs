namespace Kelvo.Model.Player;

/// <summary>The order in which questions are offered, and how often each was used. The two arrays go together.</summary>
public class QUESTION_PACK_DATA
{
    public string[] question_ids_array = [];
    public int[] num_times_question_used_array = [];

    /// <summary>Some question has been asked a second time.</summary>
    public bool first_repeated_question;
    public int total_questions_asked;

    /// <summary>False when the file that they come from was damaged.</summary>
    public bool arrays_go_together() => question_ids_array.Length == num_times_question_used_array.Length;

    public bool question_ids_array_was_set() => question_ids_array.Length > 0;

    /// <summary>The place in the order, or an invalid index.</summary>
    public int get_question_index(string question_id) =>
        Array.IndexOf(question_ids_array, question_id) is >= 0 and var index ? index : GLOBAL.INVALID_INDEX;

    public int get_num_times_question_used(string question_id) =>
        get_question_index(question_id) is >= 0 and var index ? num_times_question_used_array[index] : 0;

    /// <summary>They stand before all others.</summary>
    public int get_num_unseen_questions() => num_times_question_used_array.Count(num_times_used => num_times_used == 0);

    /// <summary>
    /// Counts a use and lets all others come before the question is offered again. True once in the life of the record: when
    /// the first question is asked a second time.
    /// </summary>
    public bool set_question_used(string question_id)
    {
        if (get_question_index(question_id) is not (>= 0 and var index))
            return false;

        var num_times_used = num_times_question_used_array[index] + 1;
        move_to_end(question_ids_array, index, question_id);
        move_to_end(num_times_question_used_array, index, num_times_used);
        total_questions_asked++;

        if (first_repeated_question || num_times_used < 2)
            return false;

        return first_repeated_question = true;
    }

    static void move_to_end<T>(T[] array, int index, T new_value)
    {
        Array.Copy(array, index + 1, array, index, array.Length - index - 1);
        array[^1] = new_value;
    }

    /// <summary>Questions that were in the old order keep their counts.</summary>
    public void set_question_ids(IEnumerable<string> new_ids)
    {
        var num_times_used = new Dictionary<string, int>();
        foreach (var (id, times) in question_ids_array.Zip(num_times_question_used_array))
            num_times_used[id] = times;

        question_ids_array = [.. new_ids];
        num_times_question_used_array = Array.ConvertAll(question_ids_array, num_times_used.GetValueOrDefault);
    }
}
