/*
 * Compares width over height of the root rectangle with two stored aspects and shows the guide
 * that matches, or neither for shapes in between.
 */
namespace Kelvo.Game;

/// <summary>Shows designers where a notch would lie, in a window with the shape of such a phone.</summary>
public class IPHONEX_GUIDE : BASE_EDITOR_SCRIPT
{
    const float TOLERANCE = 0.000001f;

    public Node? portraitGuide;
    public Node? landscapeGuide;
    public float portraitAspect = 0.46182266f;
    public float landscapeAspect = 2.164835f;

    public override void update_body()
    {
        if (portraitGuide == null || landscapeGuide == null)
            return;

        var aspect = root_rect.Width / root_rect.Height;
        var is_portrait = is_same(aspect, portraitAspect);
        var is_landscape = is_same(aspect, landscapeAspect);

        // Shapes beyond both aspects, such as 0.45, leave the guides as they were; 0.5625 lies
        // between them, so both go off.
        if (!is_portrait && !is_landscape && (aspect <= portraitAspect || aspect >= landscapeAspect))
            return;

        portraitGuide.SetActive(is_portrait);
        landscapeGuide.SetActive(is_landscape);
    }

    /// <summary>
    /// The tolerance grows with the larger value, to about 0.000002 near 2.16.
    /// </summary>
    static bool is_same(float a, float b) => MathF.Abs(a - b) < TOLERANCE * MathF.Max(a, b);
}
