namespace Kelvo.Game;

/// <summary>One question against one opponent, for a prize.</summary>
public partial class ONE_QUESTION_SHOOTOUT
{
    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> one_question_shootout_show_results_delegate = new();

    public class RESULTS_POPUP_PARAMS : GENERIC_POPUP_PARAMS
    {
        public ContentRef<CurrencyContent> reward_currency;
        public long reward_amount;
    }
}
