using System.Collections;

namespace Kelvo.Game;

/// <remarks>For a higher stake there is more to win. The player sees it grow.</remarks>
public partial class SELECTABLE_PROWLER
{
    public ENERGY_MULTIPLIER_DISPLAY energy_multiplier_display = null!;
    public Node energy_multiplier_go = null!;

    // In seconds. The first two begin together.
    public float multiplier_display_delay = 0.5f;
    public float multiplier_count_up_delay = 1;
    public float multiplier_count_up_duration = 1;

    int energy_reward_multiplier = 1;
    Routine? count_up;

    public void try_start_counting()
    {
        if (energy_reward_multiplier <= 1 || !IsActiveAndEnabled)
            return;

        StopRoutine(count_up);
        count_up = StartRoutine(start_counting_up());
    }

    void set_stake(int multiplier)
    {
        energy_reward_multiplier = multiplier;
        energy_multiplier_display.set_value(multiplier);
        UTILITIES.hide_object(energy_multiplier_go);
    }

    // Both cards do this at the same time, and are heard once.
    IEnumerator start_counting_up()
    {
        yield return new WaitSeconds(multiplier_display_delay);
        UTILITIES.show_object(energy_multiplier_go);
        SOUND_MANAGER.get().play_if_not_busy(SOUND_STYLE.SFX_ID.UNLOCK_LAST_GOLD_NUMBER);

        yield return new WaitSeconds(multiplier_count_up_delay - multiplier_display_delay);
        SOUND_MANAGER.get().play_if_not_busy(SOUND_STYLE.SFX_ID.CB_CASH_POT);
        var shown_multiplier = 1f;

        for (var seconds = 0f; seconds < multiplier_count_up_duration; seconds += World.Clock.FrameSeconds)
        {
            shown_multiplier += Math.Min(seconds, 1) * (energy_reward_multiplier - shown_multiplier);

            // Tenths of a round sum are round sums, too.
            prowler_values_box.set_energy_multiplied_values(MathF.Round(shown_multiplier, 1));
            yield return null;
        }

        prowler_values_box.set_energy_multiplied_values(energy_reward_multiplier);
    }
}
