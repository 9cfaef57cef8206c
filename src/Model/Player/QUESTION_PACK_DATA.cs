namespace Kelvo.Model.Player;

/// <summary>The order in which questions are offered, and how often each was used. The two arrays go together.</summary>
public class QUESTION_PACK_DATA
{
    public string[] question_ids_array = [];
    public int[] num_times_question_used_array = [];

    /// <summary>Some question has been asked a second time.</summary>
    public bool first_repeated_question;
    public int total_questions_asked;
}
