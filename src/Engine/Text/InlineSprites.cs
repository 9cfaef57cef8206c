/*
 * Answers every number with a new sprite of width 1.15.
 */
namespace Kelvo.Engine.Text;

sealed class InlineSprites { public InlineSprite Find(int n) => new("", 1.15f); }
sealed record InlineSprite(string Picture, float Width);
