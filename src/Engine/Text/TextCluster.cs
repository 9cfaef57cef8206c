namespace Kelvo.Engine.Text;

enum ClusterKind { Letter, Space, NewLine, Picture }

/// <summary>
/// The smallest part of a text that a line can be made of: one letter with its accents, a space, a picture.
/// </summary>
/// <param name="Start">Its first character in the text without tags.</param>
/// <param name="Width">As a share of its size.</param>
/// <param name="LineEnd">Whether a new line may begin behind it.</param>
/// <param name="Word">The shaped word that it belongs to, <paramref name="Glyphs"/> its place in it.</param>
readonly record struct TextCluster(
    ClusterKind Kind, int Start, int Length, float Width, TextMark Mark, LineEnd LineEnd, FontFace Face, ShapedWord? Word, int Glyphs)
{
    public float SizeAt(float labelSize) => Mark.Size.At(labelSize);

    public float WidthAt(float labelSize) => Width * SizeAt(labelSize);
}
