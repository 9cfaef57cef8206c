/*
 * Plays the states of one written animation file on a small popup and checks what becomes of its
 * nodes and which calls arrive. The constructor builds a fresh world, popup, panel, speaker and
 * animator for each test, since xUnit makes a new instance every time. Tests play states or set
 * triggers, let time pass with Run, and then read the panel's placement and the words that Speaker
 * has collected. The expected numbers follow from the times in Popup, so changing a time there
 * changes the tests.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Animation;
using Kelvo.Tests.Files;

namespace Kelvo.Tests.Animation;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// Off comes first and is therefore where the animator starts. Appear lasts 0.3 seconds, its
    /// move of 0.2 after a start at 0.1; a Call without "at" comes at the end of its state. The
    /// Layer holds states that play beside the others.
    /// </summary>
    const string Popup = """
        <Animation>
          <State name="Off">
            <Move of="#panel" active="false"/>
          </State>
          <State name="Appear" next="On">
            <Move of="#panel" scale="0.5 to 1" start="0.1" seconds="0.2" ease="linear"/>
            <Call operation="Say" argument="half" at="0.15"/>
            <Call operation="Appeared"/>
          </State>
          <State name="On"/>
          <State name="Disappear" next="Off" trigger="leave">
            <Move of="#panel" shift="0 0 to 0 -30" seconds="0.1" ease="in"/>
            <Call operation="Disappeared"/>
          </State>
          <State name="Held" flag="hold"/>
          <State name="Vanish" next="On">
            <Move active="true to false" start="0.1"/>
            <Call operation="Disappeared"/>
          </State>
          <State name="Swing" loops="true">
            <Move of="#panel" rotation="0 to 90 to 0" seconds="1" ease="linear"/>
            <Call operation="Say" argument="tick" at="0"/>
          </State>
          <Layer>
            <State name="Dark"/>
            <State name="Lit">
              <Move of="#rows/*" rotation="0 to 10" seconds="0.1" stagger="0.2"/>
            </State>
          </Layer>
        </Animation>
        """;

    readonly WrittenAssets assets = new(("Animations/Popup.xml", Popup));
    readonly World world;
    readonly Node node;
    readonly Node panel;
    readonly Speaker speaker;
    readonly Animator animator;

    public AnimatorTests()
    {
        world = assets.World;
        node = new Node(world, "popup");
        panel = new Node(world, "panel", node);
        speaker = node.Add(new Speaker());
        animator = node.Add(new Animator { States = "Popup" });
        // Comes last, so that panel, speaker and animator are in place when the first state starts
        // to play.
        node.MoveTo(world.Scenes.Active);
    }

    public void Dispose() => assets.Dispose();

    [Fact]
    public void A_popup_appears_tells_so_and_stays_until_it_leaves()
    {
        Assert.False(panel.ActiveSelf);

        animator.Play("Appear");
        Assert.True(panel.ActiveSelf);
        Assert.Equal(.5f, panel.Placement.Scale.X);
        Run(.2f);
        // After 0.2 seconds the move is halfway, (0.2 - 0.1) / 0.2, so the scale is 0.5 + 0.5 *
        // 0.5 = 0.75; the call at 0.15 has been made.
        Assert.Equal(.75f, panel.Placement.Scale.X, .05);
        Assert.Equal(["half"], speaker.Said);
        Run(.2f);
        Assert.Equal(Vector2.One, panel.Placement.Scale);
        // The speaker notes the state's name during the call, which shows that the call still
        // belongs to Appear and not to On.
        Assert.Equal(["half", "appeared in Appear"], speaker.Said);
        Assert.True(animator.IsIn("On"));

        animator.SetTrigger("leave");
        Run(.3f);
        Assert.Equal("disappeared", speaker.Said[^1]);
        Assert.True(animator.IsIn("Off"));
        Assert.False(panel.ActiveSelf);
        // Disappear ended with a shift of -30; Off does not mention the shift, so it has to be
        // back at rest.
        Assert.Equal(Vector2.Zero, panel.Placement.Shift);
    }

    [Fact]
    public void Calls_come_only_while_their_state_is_current_and_not_from_jumping_about()
    {
        animator.Play("Disappear");
        Run(.05f);
        // Starts at 0.6 of 0.3 seconds, that is at 0.18, behind the call at 0.15, which must not
        // be made up for. The Disappear before it was left halfway and stays silent too.
        animator.Play("Appear", start: .6f);
        Run(.02f);
        animator.Play("Appear", start: 1);
        Assert.True(animator.Current().HasEnded);
        Run(.1f);
        Assert.Empty(speaker.Said);

        // With the speed at zero only the start given to Play moves the time, so the state can be
        // scrubbed by hand without a call, even at 1.
        animator.Speed = 0;
        for (var tenths = 0; tenths <= 10; tenths++)
        {
            animator.Play("Appear", 0, tenths / 10f);
            world.Step();
            Assert.Equal(tenths / 10f, animator.Current().NormalisedTime, .001);
        }

        Assert.Empty(speaker.Said);
        Assert.Equal(1, panel.Placement.Scale.X, .001);
    }

    [Fact]
    public void A_call_that_plays_another_state_or_switches_the_node_off_ends_the_state()
    {
        // Restarts Appear from within its own last call. Three rounds of 0.3 seconds fit into
        // Run(1), and the fourth would say "half" only at about 1.05.
        speaker.WhenAppeared = () => animator.Play("Appear");
        animator.Play("Appear");
        Run(1);
        Assert.Equal(["half", "appeared in Appear", "half", "appeared in Appear", "half", "appeared in Appear"], speaker.Said);

        speaker.WhenAppeared = () => node.SetActive(false);
        Run(1);
        Assert.False(node.ActiveSelf);
        Assert.True(animator.IsIn("Off"));
    }

    [Fact]
    public void A_state_that_switches_its_own_node_off_still_tells_its_end()
    {
        // The Move has no "of", so it switches off the animator's own node after 0.1 seconds. The
        // last call must still come, but On does not follow: the animator is back in Off.
        animator.Play("Vanish");
        Run(.2f);
        Assert.False(node.ActiveSelf);
        Assert.Equal(["disappeared"], speaker.Said);
        Assert.True(animator.IsIn("Off"));
    }

    [Fact]
    public void What_is_played_on_a_hidden_node_waits_for_it_and_everything_else_starts_anew()
    {
        // Switching the node off drops the running state, so it starts again from Off.
        animator.Play("Appear");
        node.SetActive(false);
        node.SetActive(true);
        Assert.True(animator.IsIn("Off"));

        node.SetActive(false);
        animator.Play("On");
        Run(1);
        // A state played while the node is hidden changes nothing yet, however long that lasts;
        // the panel follows as soon as the node is shown.
        Assert.False(panel.ActiveSelf);
        node.SetActive(true);
        Assert.True(panel.ActiveSelf);
        Assert.True(animator.IsIn("On"));
    }

    [Fact]
    public void A_missing_state_ends_at_once_and_is_reported_once()
    {
        // The file has no such state. Playing it twice before a step must give one call and one
        // report, not two.
        animator.Play("LevelUp");
        animator.Play("LevelUp");
        world.Step();

        Assert.True(animator.IsIn("LevelUp"));
        Assert.True(animator.Current().HasEnded);
        Assert.Equal(["level up"], speaker.Said);
        Assert.Equal("Assets/Animations/Popup.xml: there is no state \"LevelUp\"; it ends at once", Assert.Single(assets.Errors));
    }

    [Fact]
    public void Layers_play_side_by_side_and_rows_one_after_the_other()
    {
        var rows = new Node(world, "rows", node);
        Node[] row = [new(world, "1", rows), new(world, "2", rows), new(world, "3", rows)];
        // Hidden rows take no place in the stagger: the third row starts at 0.2 instead of 0.4 and
        // is done at 0.3.
        row[1].SetActive(false);

        animator.Play("Swing");
        // Lit is found in the second layer by its name alone and leaves Swing running in the
        // first.
        animator.Play("Lit");
        Assert.Equal(("Swing", "Lit"), (animator.Current().Name, animator.Current(1).Name));
        Run(.1f);
        Assert.Equal([10, 0, 0], row.Select(each => each.Placement.Rotation));
        Run(.2f);
        Assert.Equal([10, 0, 10], row.Select(each => each.Placement.Rotation));

        Run(2);
        // Ticks come at 0, 1 and 2 seconds, as the call is made again in each loop.
        Assert.Equal(3, speaker.Said.Count(word => word == "tick"));
        Assert.Equal(2.35f, animator.Current().NormalisedTime, .05);
        // At 0.35 of a swing the panel is at 0.35 / 0.5 * 90 = 63 degrees, within the 4 allowed.
        Assert.Equal(60, panel.Placement.Rotation, 4.0);
    }

    [Fact]
    public void A_flag_holds_its_state_and_a_reset_trigger_leads_nowhere()
    {
        animator.SetFlag("hold", true);
        animator.SetTrigger("leave");
        animator.ResetTrigger("leave");
        world.Step();
        // While the flag is set, playing another state does not last: after the next step the
        // animator is in Held again.
        animator.Play("On");
        world.Step();
        Assert.True(animator.IsIn("Held"));

        animator.SetFlag("hold", false);
        animator.Play("On");
        world.Step();
        Assert.True(animator.IsIn("On"));
    }

    void Run(float seconds)
    {
        // Counts down to zero inclusive, so it makes one step more than the time needs; 12 frames
        // become 13 steps. That carries a state past an end that falls exactly on the last frame.
        for (var frames = MathF.Round(seconds * Clock.StepsPerSecond); frames >= 0; frames--)
            world.Step();
    }

    /// <summary>
    /// Sits on the animator's node, and its public methods are the operations that the Call
    /// elements name, so renaming one breaks the file above.
    /// </summary>
    public sealed class Speaker : Component
    {
        internal readonly List<string> Said = [];

        /// <summary>
        /// Runs inside the call itself, which lets a test play a state or hide the node at that
        /// very moment.
        /// </summary>
        internal Action? WhenAppeared;

        public void Say(string text) => Said.Add(text);

        public void Appeared()
        {
            Said.Add($"appeared in {Node.Get<Animator>()!.Current().Name}");
            WhenAppeared?.Invoke();
        }

        public void Disappeared() => Said.Add("disappeared");

        public void level_up_anim_finished() => Said.Add("level up");
    }
}
