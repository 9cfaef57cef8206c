using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What the settings offer for texts that are read out.</summary>
public class SETTINGS_SO
{
    /// <summary>Nothing, questions, answers too.</summary>
    public LocalisedText[] speech_states_ls = [];
    public LocalisedText[] speed_states_ls = [];

    /// <summary>One for each of the speeds above.</summary>
    public int[] android_tts_speeds = [];
}
