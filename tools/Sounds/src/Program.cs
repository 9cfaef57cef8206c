/*
 * Reads the band and the scores first, then renders the chosen sounds in parallel with one shared
 * Recording. Each Render call writes its sound's file and returns a row, which the main loop alone
 * prints. The rows go to standard output, while the summary and errors go to standard error. A
 * caught problem ends the run with 1 instead of 0.
 */
using System.Diagnostics;
using Sounds;
using Sounds.Band;
using Sounds.Files;
using Sounds.Scores;
using Sounds.Studio;

// Renders every sound of scores/ into Assets/Sounds, or only those whose name contains one of the given words:
//   dotnet run -c Release --project tools/Sounds -- decision ladder_
// It prints a row for the table in README.md for each.

const double Quality = 5;
var clock = Stopwatch.StartNew();

try
{
    var scores = Path.Combine(FindRepository(), "tools/Sounds/scores");
    var recording = new Recording(BandReader.Read(Path.Combine(scores, "band.txt")));

    // Ordinal order doesn't depend on the machine's language. The words are matched with regard to
    // case.
    var sounds = Directory.EnumerateFiles(Path.Combine(scores, "music")).Order(StringComparer.Ordinal)
        .Concat(Directory.EnumerateFiles(Path.Combine(scores, "effects")).Order(StringComparer.Ordinal))
        .SelectMany(ScoreReader.Read)
        .Where(sound => args.Length == 0 || args.Any(sound.Name.Contains))
        .ToList();

    // AsOrdered keeps the rows in score order, whichever sound finishes first. Names must differ,
    // as they name the files.
    foreach (var row in sounds.AsParallel().AsOrdered().Select(sound => Render(sound, recording)))
        Console.WriteLine(row);

    Console.Error.WriteLine($"{sounds.Count} sounds in {clock.Elapsed.TotalSeconds:0} s");
    return 0;
}
catch (Exception problem) when (problem is FormatException or IOException or AggregateException)
{
    // An exception thrown in a parallel Render arrives wrapped in an AggregateException, so the
    // inner message is the useful one.
    Console.Error.WriteLine((problem.InnerException ?? problem).Message);
}

return 1;

static string FindRepository()
{
    // Climbs from the folder of the built program until one holds the solution file.
    for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
    {
        if (File.Exists(Path.Combine(folder.FullName, "Kelvo.slnx")))
            return folder.FullName;
    }

    throw new IOException("This program belongs into the repository of the game: it reads and writes there.");
}

static string Render(Sound sound, Recording recording)
{
    var track = recording.Make(sound);
    var ogg = Path.Combine(FindRepository(), "Assets/Sounds", $"{sound.Name}.ogg");
    var wav = Path.ChangeExtension(ogg, ".wav");

    Directory.CreateDirectory(Path.GetDirectoryName(ogg)!);
    WavFile.Write(wav, track, stereo: sound.IsMusic);
    OggFile.Encode(wav, ogg, Quality);
    File.Delete(wav);

    var loudness = Loudness.Of(track, sound.IsMusic);
    var loop = sound.Loops ? $"{track.Length} samples" : "";
    return $"| {sound.Name} | {(double)track.Length / Audio.Rate:0.00} s | {loop} | {loudness:0.0} | {sound.Use} |";
}
