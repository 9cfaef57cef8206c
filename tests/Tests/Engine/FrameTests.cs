/*
 * Builds nodes and components on a headless world, advances it by hand and checks what is heard in
 * which order. Most tests give a Speaker a callback that writes the names of its hooks into said,
 * do something to the node, step the world and compare the list. Routine tests use Count instead,
 * whose words show how often it was resumed, and the last two tests look at the thread on which
 * awaited work goes on. xUnit makes a new instance for each test case, so world and said start
 * fresh.
 */
using System.Collections;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;

namespace Kelvo.Tests.Engine;

public class FrameTests
{
    readonly World world = new(new HeadlessHost("unused"), new AssetFolder("none"));
    readonly List<string> said = [];

    /// <summary>
    /// Add brings "created" and "enabled" at once, while "started" and "step" wait for the frame.
    /// Switching off and on repeats "enabled" but not "started". Destroy disables and ends IsAlive
    /// within the call; "destroyed" follows only in the next Step, which is why "gone" stands
    /// before it.
    /// </summary>
    [Fact]
    public void Hooks_run_in_order_and_activation_within_the_call()
    {
        var node = NewRoot("screen");
        var component = node.Add(new Speaker { Say = said.Add });
        world.Step();
        node.SetActive(false);
        node.SetActive(true);
        node.Destroy();
        said.Add(component.IsAlive ? "alive" : "gone");
        world.Step();

        Assert.Equal(["created", "enabled", "started", "step", "disabled", "enabled", "disabled", "gone", "destroyed"], said);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_destroys_itself_while_it_is_disabled_hears_of_its_end_once(bool withNode)
    {
        var node = NewRoot("screen");
        // The callback captures this variable before Add has returned. "created" and "enabled"
        // arrive while it is still null, so only "disabled", which comes later, may use it.
        Speaker component = null!;
        component = node.Add(new Speaker
        {
            Say = hook =>
            {
                said.Add(hook);
                if (hook == "disabled")
                    Destroy();
            },
        });
        // This call raises "disabled", whose callback calls Destroy again from inside. The nested
        // call must add neither a second "disabled" nor a second "destroyed".
        Destroy();
        world.Step();

        Assert.Equal(["created", "enabled", "disabled", "destroyed"], said);

        void Destroy() => (withNode ? (EngineObject)node : component).Destroy();
    }

    /// <summary>
    /// The hint is off before its Speaker is added, so not even "created" is heard. The screen's
    /// Speaker switches it on at "disabled", in the middle of Destroy; if that took effect, said
    /// would hold the hint's hooks.
    /// </summary>
    [Fact]
    public void What_is_switched_on_while_its_screen_is_destroyed_stays_off()
    {
        var screen = NewRoot("screen");
        var hint = new Node(world, "hint", screen);
        hint.SetActive(false);
        hint.Add(new Speaker { Say = said.Add });
        screen.Add(new Speaker { Say = hook => hint.SetActive(hook == "disabled") });
        screen.Destroy();
        world.Step();

        Assert.Empty(said);
    }

    /// <summary>
    /// The first Speaker switches the screen back on as soon as it hears "disabled", before the
    /// second one has had its turn. The second must then hear neither "disabled" nor another
    /// "enabled", so its list stays as Add left it.
    /// </summary>
    [Fact]
    public void A_screen_that_comes_back_while_it_is_hidden_is_all_there()
    {
        var screen = NewRoot("screen");
        screen.Add(new Speaker { Say = hook => screen.SetActive(true) });
        screen.Add(new Speaker { Say = said.Add });
        screen.SetActive(false);

        Assert.Equal(["created", "enabled"], said);
    }

    [Fact]
    public void What_leaves_a_screen_while_that_is_shown_is_switched_on_too()
    {
        var screen = NewRoot("screen");
        screen.SetActive(false);
        // Moves the reward out from under the screen while the screen's own hooks are running.
        // Once it has left, Find gives null and the ?. skips the argument too, so no second bar is
        // made.
        screen.Add(new Speaker { Say = hook => screen.Find("reward")?.SetParent(NewRoot("bar")) });
        new Node(world, "reward", new Node(world, "box", screen)).Add(new Speaker { Say = said.Add });
        screen.SetActive(true);

        Assert.Equal(["created", "enabled"], said);
    }

    /// <summary>
    /// The node is in no scene until MoveTo, so both components are created there. The first widens
    /// the node by 500 while the second is not yet created, and the second must not hear of that.
    /// Only the later 500 brings its single "resized". For other hooks the first adds 0, which
    /// leaves the width alone.
    /// </summary>
    [Fact]
    public void A_component_is_created_before_it_hears_of_another_size()
    {
        var node = new Node(world, "screen");
        node.Add(new Speaker { Say = hook => node.Placement.Width += hook == "created" ? 500 : 0 });
        node.Add(new Speaker { Say = said.Add });
        node.MoveTo(world.Scenes.Active);
        node.Placement.Width += 500;

        Assert.Equal(["created", "enabled", "resized"], said);
    }

    [Fact]
    public void A_failing_component_stops_neither_the_frame_nor_the_others()
    {
        // This throws at the first hook, already inside Add. The test can only go on because the
        // exception ends up as a line of the host and not at the caller.
        NewRoot("first").Add(new Speaker { Say = _ => throw new InvalidOperationException("broken") });
        NewRoot("second").Add(new Speaker { Say = said.Add });
        world.Step();

        Assert.Contains("step", said);
        Assert.Contains(((HeadlessHost)world.Host).Lines, line => line.Message.Contains("broken"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_routine_whose_wait_fails_ends_alone(bool isTask)
    {
        var error = new InvalidOperationException("broken");
        object wait = isTask ? Task.FromException(error) : new WaitUntil(() => throw error);
        var component = NewRoot("screen").Add(new Speaker { Say = said.Add });
        // The enumerator of a one-element array is a complete routine: it yields the wait and
        // would then end. Its failure must not keep Count, on the same component, from reaching
        // "two" in the same frame.
        var failing = component.StartRoutine(new[] { wait }.GetEnumerator());
        component.StartRoutine(Count());
        world.Step();

        Assert.False(failing.IsRunning);
        Assert.Contains("two", said);
        Assert.Contains(((HeadlessHost)world.Host).Lines, line => line.Message.Contains("broken"));
    }

    /// <summary>
    /// StartRoutine runs up to the first yield, hence "one" without a frame. Disabling only the
    /// component doesn't stop the routine, so "three" still comes. Switching the node off ends it
    /// for good: switching it on again brings no "four".
    /// </summary>
    [Fact]
    public void A_routine_starts_at_once_and_ends_with_its_nodes_activity()
    {
        var node = NewRoot("screen");
        var component = node.Add(new Speaker { Say = _ => { } });
        component.StartRoutine(Count());
        Assert.Equal(["one"], said);

        world.Step();
        component.Enabled = false;
        world.Step();
        node.SetActive(false);
        node.SetActive(true);
        world.Step();
        Assert.Equal(["one", "two", "three"], said);
    }

    [Fact]
    public void A_routine_ends_with_its_component()
    {
        var component = NewRoot("screen").Add(new Speaker { Say = _ => { } });
        component.StartRoutine(Count());
        component.Destroy();
        world.Step();

        Assert.Equal(["one"], said);
    }

    [Fact]
    public void A_routine_that_a_step_starts_goes_on_with_the_next_frame()
    {
        Speaker component = null!;
        // component is null during "created" and "enabled", but the conditional touches it only at
        // "step". As Speaker reports only its first step, one routine is started, and "two" must
        // wait for the second frame.
        component = NewRoot("screen").Add(new Speaker { Say = hook => _ = hook == "step" ? component.StartRoutine(Count()) : null });

        world.Step();
        Assert.Equal(["one"], said);
        world.Step();
        Assert.Equal(["one", "two"], said);
    }

    [Fact]
    public void Continuations_come_back_to_the_main_thread_on_a_later_frame()
    {
        var thread = Environment.CurrentManagedThreadId;
        world.MakeCurrent();
        // The task is dropped, yet a failed assertion inside Wait doesn't go unnoticed: it skips
        // the Add, and "waited" is missing below. Five frames are too few for the delay, the sixth
        // completes it.
        _ = Wait();
        world.Step(frames: 5);
        Assert.Empty(said);
        world.Step();
        Assert.Equal(["waited"], said);

        async Task Wait()
        {
            await world.Clock.Delay(100);
            Assert.Equal(thread, Environment.CurrentManagedThreadId);
            said.Add("waited");
        }
    }

    [Fact]
    public async Task Who_waits_for_one_of_two_things_also_goes_on_without_another_thread()
    {
        var thread = Environment.CurrentManagedThreadId;
        var first = Task.WhenAny(new TaskCompletionSource().Task, world.Clock.Delay(100));
        // ExecuteSynchronously runs this on whichever thread completes the WhenAny. The other task
        // never completes, so that is the thread completing the delay, which must be the one
        // calling Step.
        var threadOfNext = first.ContinueWith(_ => Environment.CurrentManagedThreadId, TaskContinuationOptions.ExecuteSynchronously);
        world.Step(frames: 6);
        Assert.Equal(thread, await threadOfNext);
    }

    /// <summary>
    /// Each null waits for one frame, so the last word in said tells how many times the routine was
    /// resumed: "three" means twice.
    /// </summary>
    IEnumerator Count()
    {
        said.Add("one");
        yield return null;
        said.Add("two");
        yield return null;
        said.Add("three");
        yield return null;
        said.Add("four");
    }

    /// <summary>
    /// The move into the active scene is what lets hooks run; without it, components added to the
    /// node would stay silent.
    /// </summary>
    Node NewRoot(string name)
    {
        var node = new Node(world, name);
        node.MoveTo(world.Scenes.Active);
        return node;
    }

    sealed class Speaker : Component
    {
        /// <summary>
        /// Must be set in the initializer, because Add may call the first hooks before it returns.
        /// </summary>
        public required Action<string> Say;

        /// <summary>
        /// Keeps "step" to the first frame, so that expected lists don't depend on the number of
        /// frames.
        /// </summary>
        bool stepped;

        protected override void OnCreated() => Say("created");
        protected override void OnEnabled() => Say("enabled");
        protected override void OnStarted() => Say("started");
        protected override void OnResized() => Say("resized");
        protected override void OnDisabled() => Say("disabled");
        protected override void OnDestroyed() => Say("destroyed");

        protected override void OnStep()
        {
            if (!stepped)
                Say("step");
            stepped = true;
        }
    }
}
