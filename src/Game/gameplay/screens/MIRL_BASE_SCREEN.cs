namespace Kelvo.Game;

/// <summary>
/// The base of the screens in a round. It can have its buttons shine one after the other, in reading order, to say that
/// the player may choose.
/// </summary>
public abstract partial class MIRL_BASE_SCREEN : BASE_SCREEN
{
    public const float DELAY_BETWEEN_SHINES = 0.25f;
    public const float DELAY_BETWEEN_SHINE_SEQUENCES = 1.5f;

    const string SHINE_ANIM_NAME = "Idle";
    const int SHINE_ANIM_LAYER = 1;

    readonly List<BASE_BUTTON> shine_buttons = [];
    bool should_play_shine_sequence;
    bool shine_buttons_need_sorting_after_first_display;
    float delay_till_next_shine;
    float delay_till_next_shine_sequence;
    int shine_index;

    /// <summary>The first button shines after a moment. It goes on until the screen is switched off.</summary>
    public void set_should_play_shine_sequence()
    {
        should_play_shine_sequence = true;
        shine_index = 0;
    }

    public void set_all_stay_pressed_buttons_to_shine()
    {
        shine_buttons.Clear();
        shine_buttons.AddRange(UTILITIES.get_objects_with_component<STAY_PRESSED_BUTTON>(include_inactive: false)
            .Select(node => node.Get<STAY_PRESSED_BUTTON>()!));
        shine_buttons_need_sorting_after_first_display = true;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        should_play_shine_sequence = false;
        delay_till_next_shine = UTILITIES.TIMER_OFF;
        delay_till_next_shine_sequence = DELAY_BETWEEN_SHINE_SEQUENCES;
    }

    protected override void OnStep()
    {
        if (!should_play_shine_sequence)
            return;

        if (UTILITIES.timer_done(ref delay_till_next_shine_sequence))
            play_shine_sequence();

        if (UTILITIES.timer_done(ref delay_till_next_shine))
            play_shine();
    }

    void play_shine_sequence()
    {
        if (shine_buttons_need_sorting_after_first_display)
            sort_into_reading_order();

        shine_index = 0;
        play_shine();
    }

    void sort_into_reading_order()
    {
        var sorted = shine_buttons
            .OrderByDescending(button => button.Placement.ScenePosition.Y)
            .ThenBy(button => button.Placement.ScenePosition.X)
            .ToArray();
        shine_buttons.Clear();
        shine_buttons.AddRange(sorted);
        shine_buttons_need_sorting_after_first_display = false;
    }

    // A hidden button keeps its turn, so the others don't come any sooner.
    void play_shine()
    {
        if (shine_index < shine_buttons.Count && shine_buttons[shine_index] is { IsAlive: true, Node.ActiveSelf: true } button)
            button.Node.Get<Engine.Animation.Animator>()?.Play(SHINE_ANIM_NAME, SHINE_ANIM_LAYER);

        if (++shine_index < shine_buttons.Count)
            delay_till_next_shine = DELAY_BETWEEN_SHINES;
        else
            delay_till_next_shine_sequence = DELAY_BETWEEN_SHINE_SEQUENCES;
    }
}
