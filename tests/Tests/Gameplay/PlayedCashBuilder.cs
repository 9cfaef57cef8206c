using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Tests.Data;
using Kelvo.Tests.Sound;

namespace Kelvo.Tests.Gameplay;

/// <summary>A cash builder with the real service behind it, played by what is on the screen. Time passes as fast as it can.</summary>
sealed class PlayedCashBuilder : IDisposable
{
    const string Scene = "Assets/Scenes/Gameplay/CashBuilder/CashBuilderParent";
    const string ResultsEndpoint = "energy_cash_builder_apply_results_with_params";

    readonly HeadlessHost host;
    readonly LocalBackend service;

    /// <param name="isNewPlayer">Has never been told the rules.</param>
    /// <param name="speakers">Hear the effects. There is no music then.</param>
    public PlayedCashBuilder(bool isNewPlayer = false, bool isFast = false, RecordedOutput? speakers = null)
    {
        host = new HeadlessHost(Directory.CreateTempSubdirectory("kelvo-round-").FullName) { Speakers = speakers };
        World = GameWorld.Make(host, AssetFolder.OfProgram());
        service = new LocalBackend(World);
        BACKEND.api = Backend = new WatchedBackend(service.Client);
        SingleScene.Open(World, Scene);
        WaitUntil(() => Controller?.cash_builder.is_valid == true);

        F2P_SAVE_MANAGER.get_app_data().prowle_fast_mode_enabled = isFast;
        if (speakers != null)
        {
            F2P_SAVE_MANAGER.get_app_data().set_music_enabled(false);
            SOUND_MANAGER.get().stop_music();
        }

        if (!isNewPlayer)
            TUTORIAL_DATA.set_all_tutorials_shown_except();
        Round = Controller!.cash_builder.obj;
        Questions = Round.gameplay_question_answers_group;
        CashBefore = Cash;
    }

    public World World { get; }

    public WatchedBackend Backend { get; }

    public CASH_BUILDER Round { get; }

    public GAMEPLAY_QUESTION_ANSWERS_GROUP Questions { get; }

    public CASH_BUILDER_SCENE? Controller => World.Scenes.Active.Roots.Select(root => root.Get<CASH_BUILDER_SCENE>()).FirstOrDefault();

    public PAUSE_MENU PauseMenu => Controller!.pause_menu.obj;

    public GENERIC_POPUP_SLIDE Message => Controller!.generic_slide_info_popup.obj;

    public long Cash => KELVO_SAVE_MANAGER.get().player_cash;

    public long CashBefore { get; }

    public int SentResults => Backend.Requests.Count(request => request.Endpoint == ResultsEndpoint);

    public string Clock => Round.time_left_label!.Text;

    public bool CanAnswer => Questions.answer_buttons[0].Enabled;

    public IEnumerable<string> Errors => host.Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Message);

    /// <summary>Plays until the next scene: from the first question to the result.</summary>
    /// <returns>How many answers were right.</returns>
    public int AnswerUntilTheEnd(Func<int, bool> isRight)
    {
        var (asked, right) = (0, 0);
        WaitUntil(() =>
        {
            if (CanAnswer && Controller!.interaction_is_enabled())
            {
                var answersRight = isRight(asked++);
                right += answersRight ? 1 : 0;
                Touch(Answer(answersRight).Node);
            }

            return HasLeft;
        });
        return right;
    }

    public bool HasLeft => Controller == null;

    public ANSWER_BUTTON Answer(bool isRight)
    {
        var right = Questions.get_correct_answer_button();
        return isRight ? right : Questions.answer_buttons.First(button => button != right);
    }

    /// <summary>Lets frames pass until something is so.</summary>
    /// <returns>How long that took, in seconds of the game.</returns>
    public double WaitUntil(Func<bool> condition)
    {
        var before = World.Clock.FrameNumber;
        while (!condition())
        {
            Assert.True(World.Clock.FrameNumber - before < 90 * Kelvo.Engine.Clock.StepsPerSecond, $"Nothing happens any more\n{string.Join('\n', Errors)}");
            Step();
        }

        return (World.Clock.FrameNumber - before) / (double)Kelvo.Engine.Clock.StepsPerSecond;
    }

    public void Wait(double seconds) => World.Run(seconds);

    public void Step() => World.Step();

    public void Press(Key key, KeyModifiers modifiers = KeyModifiers.None)
    {
        host.Raise(new KeyPressed(key, modifiers));
        host.Raise(new KeyReleased(key));
        Step();
    }

    public void Touch(Node node) => World.Touch(node);

    public void Click(Node node) => World.Click(node);

    public void Dispose()
    {
        World.End();
        BACKEND_MANAGER.remove_instance();
        SOUND_MANAGER.set_sound_manager(null);
        GAMEPLAY_DATA.reset();
        service.Dispose();
        Directory.Delete(host.DataFolder, recursive: true);
    }
}
