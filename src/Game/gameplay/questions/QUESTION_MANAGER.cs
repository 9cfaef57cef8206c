namespace Kelvo.Game;

/// <summary>
/// Gives the rounds their questions. All questions stand in one order, which the device remembers: whatever was asked goes
/// to its end, so nothing comes twice before everything else that fits has been asked.
/// </summary>
public abstract partial class QUESTION_MANAGER
{
    readonly List<string> last_categories_used = [];
    readonly List<string> substrings_to_exclude = [];
    bool inited;

    /// <summary>Where there are none, no round can be played.</summary>
    public bool has_questions => question_data.questions.Count > 0;

    protected QUESTION_DATA question_data { get; } = new();

    protected abstract QUESTION_PACK_DATA question_pack { get; }

    protected abstract int num_last_categories_to_track { get; }

    /// <summary>Ask <see cref="has_questions"/> before the first one.</summary>
    /// <param name="use_prowler_category">Only the subject that was set for the opponent.</param>
    public string[] get_next_question(bool use_prowler_category) =>
        CHEAT_MANAGER.cheats_enabled && cheat_all_questions.value ? get_cheat_question() : choose_next_question(use_prowler_category);

    protected abstract string[] choose_next_question(bool use_prowler_category);

    protected abstract void save_question_pack();

    public bool is_inited() => inited && question_pack.question_ids_array_was_set();

    /// <summary>Reads the bank, so that the first round need not wait for it.</summary>
    public void init_for_menus()
    {
        if (is_inited())
            return;

        if (!has_questions)
            question_data.load_questions_file(QUESTIONS_STYLE.QUESTION_DATABASE_DEFAULT_FILE_NAME);

        if (has_questions)
            update_ids_array_if_needed();
        else
            GLOBAL.DEBUG_ERROR("There are no questions; no round can be played");

        inited = true;
    }

    public void init_before_game()
    {
        init_for_menus();
        clear_last_categories_used();
        substrings_to_exclude.Clear();
    }

    /// <summary>
    /// Brings the order in step with the bank. New questions come soon: half of them scattered, half at once. None comes
    /// after a question that has been asked.
    /// </summary>
    void update_ids_array_if_needed()
    {
        var in_bank = question_data.question_id_index;
        var old_ids = question_pack.question_ids_array;
        var new_ids = in_bank.Keys.Except(old_ids).ToList();
        var ids = old_ids.Where(in_bank.ContainsKey).ToList();

        if (new_ids.Count == 0 && ids.Count == old_ids.Length && question_pack.arrays_go_together())
            return;

        var num_unseen = old_ids.Take(question_pack.get_num_unseen_questions()).Count(in_bank.ContainsKey);
        ARRAY.shuffle(new_ids, 0, new_ids.Count);

        foreach (var (index, id) in new_ids.Index())
        {
            var is_scattered = index < new_ids.Count / 2;
            ids.Insert(is_scattered ? BASE_UTILITIES.get_random_index(Math.Min(num_unseen + index, ids.Count / 2)) : 0, id);
        }

        question_pack.set_question_ids(ids);
        save_question_pack();
    }

    public void clear_last_categories_used() => last_categories_used.Clear();

    protected bool last_categories_used_contains(string category) => last_categories_used.Contains(category);

    protected void add_to_recent_categories(IEnumerable<string> categories)
    {
        last_categories_used.AddRange(categories);
        last_categories_used.RemoveRange(0, Math.Max(0, last_categories_used.Count - num_last_categories_to_track));
    }

    /// <summary>Until the next game no question is asked that has the phrase in its text or its answers.</summary>
    protected void add_substrings_to_exclude(IEnumerable<string> phrases) => substrings_to_exclude.AddRange(phrases);

    protected bool question_must_be_excluded(string[] question)
    {
        foreach (var phrase in substrings_to_exclude)
        {
            for (var column = (int)QUESTIONS_STYLE.COLUMN.TITLE; column <= QUESTIONS_STYLE.LAST_ANSWER_INDEX; column++)
            {
                if (question[column].Contains(phrase, StringComparison.OrdinalIgnoreCase))
                    return true;
            }
        }

        return false;
    }
}
