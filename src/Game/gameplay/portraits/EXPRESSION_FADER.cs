using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>
/// A face that shows what somebody feels, and calms down by itself. What is asked for while it changes is shown right
/// after that.
/// </summary>
public class EXPRESSION_FADER : SHADER_FADER<EXPRESSION_FADER.EXPRESSION_TYPE>
{
    const string PROWLERS_IMAGES_PATH = "Prowlers/";
    const float CHANGES_PER_SECOND = 8;
    const float DELAY_BEFORE_RETURNING_TO_IDLE = 0.75f;
    const float DELAY_BEFORE_RETURNING_TO_IDLE_FROM_SAD = 1.5f;

    /// <summary>For somebody who always has the same face. Prowlers get theirs with <see cref="init_textures"/>.</summary>
    public List<FACE> faces = [];

    /// <summary>The face that is shown first.</summary>
    public EXPRESSION_TYPE default_expression_type;

    /// <summary>0: unsure until something happens.</summary>
    public float delay_before_returning_to_idle_from_unsure;

    readonly Queue<EXPRESSION_TYPE> expression_types_to_load = [];
    string avatar_name = "";
    REQUEST? expression_after_crossfading;
    bool auto_idle_disabled;
    float auto_idle_timer_seconds;

    /// <summary>The names are those in the pictures' file names.</summary>
    public enum EXPRESSION_TYPE
    {
        IDLE,
        IDLE2,
        HAPPY,
        ANSWER,
        ANSWER_CLOSED,
        LOSE,
        SAD,
        UNSURE,
        WIN,
    }

    public class FACE
    {
        public EXPRESSION_TYPE expression;
        public Picture picture = null!;
    }

    readonly record struct REQUEST(EXPRESSION_TYPE expression, bool should_disable_auto_idle);

    /// <summary>The first face is there at once; the others are loaded one in each frame, or when they are needed.</summary>
    /// <param name="new_avatar_name">Folder and first part of the files' names.</param>
    public void init_textures(string new_avatar_name, bool start_black)
    {
        avatar_name = new_avatar_name;
        fader_image_textures.Clear();
        load_expression(default_expression_type, start_black);

        expression_types_to_load.Clear();
        foreach (var expression in Enum.GetValues<EXPRESSION_TYPE>())
            expression_types_to_load.Enqueue(expression);
    }

    void load_expression(EXPRESSION_TYPE expression, bool start_black = false)
    {
        if (avatar_name != "" && !has_fader_image(expression))
            load_image($"{PROWLERS_IMAGES_PATH}{avatar_name}/{avatar_name}_{expression}", start_black, over_frames: false, expression);
    }

    /// <summary>An expression without a picture changes nothing.</summary>
    /// <param name="should_disable_auto_idle">It stays until something else is asked for.</param>
    public void set_expression(EXPRESSION_TYPE expression, bool should_disable_auto_idle = false, bool instantly = false)
    {
        load_expression(expression);
        if (!Node.IsActive || !has_fader_image(expression))
            return;

        if (current_state != CROSSFADE_STATE.IDLE && !instantly)
        {
            expression_after_crossfading = new(expression, should_disable_auto_idle);
            return;
        }

        expression_after_crossfading = null;
        auto_idle_disabled = should_disable_auto_idle;
        auto_idle_timer_seconds = 0;
        crossfading_speed = instantly ? CROSSFADING_SPEED_INSTANTLY : CHANGES_PER_SECOND;
        current_texture_key = expression;
        start_crossfade();
    }

    /// <summary>The first face, at once.</summary>
    public void set_default_expression()
    {
        expression_after_crossfading = null;
        auto_idle_timer_seconds = 0;
        set_default_sprite(start_black: false);
    }

    protected override EXPRESSION_TYPE get_default_texture_key() => default_expression_type;

    protected override void OnCreated()
    {
        foreach (var face in faces)
            set_fader_image(face.expression, face.picture);
    }

    protected override void OnStep()
    {
        base.OnStep();

        if (expression_types_to_load.TryDequeue(out var expression))
            load_expression(expression);

        if (can_update && UTILITIES.timer_done(ref auto_idle_timer_seconds))
            set_expression(EXPRESSION_TYPE.IDLE);
    }

    protected override void crossfading_finished()
    {
        if (expression_after_crossfading is { } request)
            set_expression(request.expression, request.should_disable_auto_idle);
        else if (!auto_idle_disabled)
            auto_idle_timer_seconds = get_auto_return_to_idle_num_seconds();
    }

    float get_auto_return_to_idle_num_seconds() => current_texture_key switch
    {
        EXPRESSION_TYPE.HAPPY or EXPRESSION_TYPE.ANSWER or EXPRESSION_TYPE.ANSWER_CLOSED => DELAY_BEFORE_RETURNING_TO_IDLE,
        EXPRESSION_TYPE.SAD => DELAY_BEFORE_RETURNING_TO_IDLE_FROM_SAD,
        EXPRESSION_TYPE.UNSURE => delay_before_returning_to_idle_from_unsure,
        _ => 0,
    };
}
