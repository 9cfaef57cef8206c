namespace Kelvo.Game;

public delegate void CHEAT_MANAGER_SET_NEW_QUESTION(string[] new_question, int new_question_index);

public partial class CHEAT_MANAGER
{
    /// <summary>A developer wants to see this row of the bank, wherever a question is shown now.</summary>
    public static readonly SIGNAL<CHEAT_MANAGER_SET_NEW_QUESTION> set_new_question = new() { may_go_unheard = true };
}
