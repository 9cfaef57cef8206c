/*
 * Checks CYCLE_SETTING, which makes a toggle of two states step through a list of named positions.
 * The position decides both the label and the toggle: the first one is off, the others are on.
 */
using Kelvo.Engine;
using Kelvo.Engine.Text;
using Kelvo.Game;

namespace Kelvo.Tests.Visuals;

public class SettingTests() : GameTest(withAssets: true)
{
    [Theory]
    [InlineData(-1, "Off", false)]
    [InlineData(1, "Questions", true)]
    [InlineData(7, "Answers", true)]
    public void A_setting_with_several_positions_shows_the_nearest_one_there_is(int index, string shown, bool isOn)
    {
        // There are three positions, 0 to 2, so -1 becomes 0 and 7 becomes 2.
        var setting = NewSetting();
        setting.set_enabled(index);

        Assert.Equal((shown, isOn), (setting.value_label!.Text, setting.toggle!.IsOn));
    }

    [Fact]
    public void Each_press_goes_one_position_on_and_from_the_last_to_the_first()
    {
        var setting = NewSetting();
        setting.toggle!.ValueChanged.Add(_ => setting.toggle_pressed());

        var shown = Enumerable.Range(0, 4).Select(_ =>
        {
            // A press flips the toggle before the setting hears of it. From Questions to Answers
            // it flips to off, and toggle_pressed has to turn it on again without that counting as
            // another press.
            setting.toggle.IsOn = !setting.toggle.IsOn;
            return (setting.get_state_name(), setting.toggle.IsOn);
        });

        Assert.Equal([("Questions", true), ("Answers", true), ("Off", false), ("Questions", true)], shown);
    }

    CYCLE_SETTING NewSetting()
    {
        var node = World.Files.Create("Switch");
        node.MoveTo(World.Scenes.Active);
        var setting = node.Add(new CYCLE_SETTING { toggle = node.Get<BASE_TOGGLE>(), value_label = node.Add<Label>() });
        setting.set_state_names(["Off", "Questions", "Answers"]);
        return setting;
    }
}
