using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Tests.Files;

namespace Kelvo.Tests.Gameplay;

/// <summary>A question bank of a few rows, and a device that remembers what was asked from it.</summary>
sealed class PlayedBank : IDisposable
{
    const string FirstRow = "FIRST,Does nothing else fit?,Yes,No,Perhaps,0.1,MONEY,NOWHERE";

    readonly WrittenAssets assets;

    /// <param name="rows">After one of its own, which is asked when none of them fits.</param>
    public PlayedBank(params IEnumerable<string> rows)
    {
        assets = new WrittenAssets(("Questions/questions.csv", string.Join('\n', [FirstRow, .. rows])));
        assets.World.MakeCurrent();
        StartSession();
    }

    public KELVO_QUESTION_MANAGER Questions { get; private set; } = null!;

    public HeadlessHost Host => (HeadlessHost)assets.World.Host;

    public IEnumerable<string> Errors => assets.Errors;

    /// <summary>Starts the program again, perhaps after an update of the bank.</summary>
    public void StartSession(params string[] newRows)
    {
        CloseSession();
        if (newRows.Length > 0)
            File.AppendAllLines(Path.Combine(assets.World.Assets.Root, "Questions", "questions.csv"), ["", .. newRows]);

        KELVO_SAVE_MANAGER.init();
        Questions = new KELVO_QUESTION_MANAGER();
        Questions.init_before_game();
    }

    public string Ask(int difficulty = 1, string? subject = null)
    {
        Questions.next_question_difficulty_level = difficulty;
        Questions.set_category_to_use(subject ?? "");
        return Questions.get_next_question(subject != null)[0];
    }

    public void Dispose()
    {
        CloseSession();
        assets.Dispose();
    }

    void CloseSession()
    {
        assets.World.Step();
        foreach (var root in assets.World.Scenes.Kept.Roots.ToArray())
            root.Destroy();
    }
}
