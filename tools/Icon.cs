// Draws the program's icon for Windows and macOS from the game's own picture: dotnet run tools/Icon.cs
#:project ../src/Engine/Engine.csproj

using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using SkiaSharp;

// An entry takes 16 bytes: two of one byte, three of two and two of four. The head is three
// numbers of two bytes.
const int HeadOfIco = 6;
const int EntryOfIco = 16;

var root = Path.Combine(Path.GetDirectoryName(Here())!, "..");
var world = new World(new HeadlessHost("none"), new AssetFolder(Path.Combine(root, "Assets")));
var picture = world.Pictures.Get("icons#icon-prowle");
WriteIco(Path.Combine(root, "src/Kelvo/Publishing/Kelvo.ico"), [16, 20, 24, 32, 40, 48, 64, 256]);
WriteIcns(Path.Combine(root, "src/Kelvo/Publishing/Kelvo.icns"), [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512)]);

// A list that says where each picture lies, then the pictures.
void WriteIco(string path, int[] sizes)
{
    using var file = new BinaryWriter(File.Create(path));
    file.Write((short)0);
    file.Write((short)1);
    file.Write((short)sizes.Length);
    // Drawn before the list is written, because each entry needs the length of its PNG.
    var drawn = sizes.Select(Draw).ToArray();
    // Offsets count from the start of the file. With eight sizes the first picture lies at 6 + 16
    // * 8 = 134, and each next one begins where the last ends.
    var place = HeadOfIco + EntryOfIco * sizes.Length;
    foreach (var (size, png) in sizes.Zip(drawn))
    {
        // 256 is written as 0.
        file.Write((byte)size);
        file.Write((byte)size);
        file.Write((short)0);
        file.Write((short)1);
        file.Write((short)32);
        file.Write(png.Length);
        file.Write(place);
        place += png.Length;
    }

    foreach (var png in drawn)
        file.Write(png);
}

// Each picture after its kind and its length, which count themselves.
void WriteIcns(string path, (string Kind, int Size)[] pictures)
{
    // Collected in memory first, since the outer block states its length ahead of its content.
    using var file = new MemoryStream();
    foreach (var (kind, size) in pictures)
        WriteBlock(file, kind, Draw(size));
    using var all = File.Create(path);
    WriteBlock(all, "icns", file.ToArray());
}

static void WriteBlock(Stream file, string kind, byte[] content)
{
    Span<byte> length = stackalloc byte[4];
    // The 8 is four bytes of kind and four of length, so kind must have exactly four ASCII
    // characters. A PNG of 100 bytes gets 108.
    BinaryPrimitives.WriteInt32BigEndian(length, 8 + content.Length);
    file.Write(System.Text.Encoding.ASCII.GetBytes(kind));
    file.Write(length);
    file.Write(content);
}

byte[] Draw(int size)
{
    using var surface = SKSurface.Create(new SKImageInfo(size, size));
    picture.Draw(surface.Canvas, SKRect.Create(size, size));
    using var image = surface.Snapshot();
    return image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
}

// The compiler fills in the path of this source file at the call, so the folders are found from
// any working directory.
static string Here([CallerFilePath] string file = "") => file;
