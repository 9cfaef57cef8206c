using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <remarks>Where the faces come from: a prowler's from its folder, and those of somebody who never changes from the scene.</remarks>
public partial class EXPRESSION_FADER
{
    const string PROWLERS_IMAGES_PATH = "Prowlers/";

    public List<FACE> faces = [];

    readonly Queue<EXPRESSION_TYPE> expression_types_to_load = [];
    string avatar_name = "";

    public class FACE
    {
        public EXPRESSION_TYPE expression;
        public Picture picture = null!;
    }

    /// <summary>The first face is there at once. The others are read one in each frame, since that takes a while.</summary>
    /// <param name="new_avatar_name">Folder and first part of the files' names.</param>
    public void init_textures(string new_avatar_name)
    {
        avatar_name = new_avatar_name;
        set_default_expression();

        expression_types_to_load.Clear();
        foreach (var expression in Enum.GetValues<EXPRESSION_TYPE>())
            expression_types_to_load.Enqueue(expression);
    }

    /// <summary>None for an expression that somebody doesn't have.</summary>
    public override Picture? get_fader_image(EXPRESSION_TYPE expression) => avatar_name == ""
        ? faces.Find(face => face.expression == expression)?.picture
        : find_prowler_texture(avatar_name, expression);

    public static Picture? find_prowler_texture(string image_prefix, EXPRESSION_TYPE expression) =>
        ENGINE.world.Pictures.Find($"{PROWLERS_IMAGES_PATH}{image_prefix}/{image_prefix}_{expression}");

    protected override void OnCreated()
    {
        if (faces.Count > 0)
            set_default_expression();
    }

    void load_next_texture()
    {
        if (expression_types_to_load.TryDequeue(out var expression))
            get_fader_image(expression);
    }
}
