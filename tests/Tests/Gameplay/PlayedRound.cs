using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Speech;
using Kelvo.Game;
using Kelvo.Tests.Data;
using Kelvo.Tests.Sound;

namespace Kelvo.Tests.Gameplay;

/// <summary>A round by itself with the real service behind it, played by what is on the screen. Time passes as fast as it can.</summary>
abstract class PlayedRound<TScene> : IDisposable where TScene : GAMEPLAY_SCENE
{
    const int LongestRound = 300;

    readonly HeadlessHost host;
    readonly LocalBackend service;

    /// <param name="isReady">The scene has loaded its screens, and nothing has been decided yet.</param>
    /// <param name="isNewPlayer">Has never been told the rules.</param>
    /// <param name="speakers">Hear the effects. There is no music then.</param>
    /// <param name="voices">Read the questions aloud.</param>
    protected PlayedRound(string scene, Predicate<TScene> isReady, bool isNewPlayer, RecordedOutput? speakers = null, SystemSpeech? voices = null)
    {
        host = new HeadlessHost(Directory.CreateTempSubdirectory("kelvo-round-").FullName, cacheFolder: DrawingCache.Folder) { Speakers = speakers, Speech = voices };
        World = GameWorld.Make(host, AssetFolder.OfProgram());
        service = new LocalBackend(World);
        BACKEND.api = Backend = new WatchedBackend(service.Client);
        SingleScene.Open(World, scene);
        WaitUntil(() => Controller is { } controller && isReady(controller));

        if (speakers != null)
        {
            F2P_SAVE_MANAGER.get_app_data().set_music_enabled(false);
            SOUND_MANAGER.get().stop_music();
        }

        if (!isNewPlayer)
            TUTORIAL_DATA.set_all_tutorials_shown_except();
    }

    public World World { get; }

    public WatchedBackend Backend { get; }

    public abstract GAMEPLAY_QUESTION_ANSWERS_GROUP Questions { get; }

    public TScene? Controller => World.Scenes.Active.Roots.Select(root => root.Get<TScene>()).FirstOrDefault();

    public PAUSE_MENU PauseMenu => Controller!.pause_menu.obj;

    public GENERIC_POPUP_SLIDE Message => Controller!.generic_slide_info_popup.obj;

    public long Cash => KELVO_SAVE_MANAGER.get().player_cash;

    public bool CanAnswer => Questions.answer_buttons[0].Enabled;

    public bool HasLeft => Controller == null;

    public IEnumerable<string> Errors => host.Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Message);

    public int CountSent(string endpoint) => Backend.Requests.Count(request => request.Endpoint == endpoint);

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
            Assert.True(World.Clock.FrameNumber - before < LongestRound * Clock.StepsPerSecond, $"Nothing happens any more\n{string.Join('\n', Errors)}");
            Step();
        }

        return (World.Clock.FrameNumber - before) / (double)Clock.StepsPerSecond;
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
        World.Dispose();
        service.Dispose();
        Directory.Delete(host.DataFolder, recursive: true);
    }
}
