using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>
/// The gems of all leagues, and the player beside one of them. After a week that has moved the player, it shows the way to
/// the new one. The game has <see cref="LEAGUE_REWARDS_POPUP"/> for that, so this one stands in the gallery only.
/// </summary>
public class LEAGUE_OVERVIEW_POPUP : F2P_POPUP
{
    const float CHANGE_TIER_DELAY = 1;
    const int BASE_LAYER = 0;
    const int LEVEL_LAYER = 1;
    const float AT_ITS_END = 1;

    /// <summary>Has a state, and a trigger that leads there, for each kind of gem and for each level of one.</summary>
    public Animator avatar_animator = null!;

    /// <summary>The lowest league first.</summary>
    public Animator[] gem_animators = [];

    int old_tier;
    int new_tier;
    float change_tier_seconds;

    public void show_popup(int tier, Action? new_finished_callback) => init(tier, GLOBAL.INVALID_INT, new_finished_callback);

    public void show_popup_with_tier_change(int previous_tier, int tier, Action? new_finished_callback)
    {
        init(previous_tier, tier, new_finished_callback);
        change_tier_seconds = CHANGE_TIER_DELAY;
    }

    protected override void OnStep()
    {
        if (UTILITIES.timer_done(ref change_tier_seconds))
            change_tier();
    }

    void init(int tier, int next_tier, Action? new_finished_callback)
    {
        (old_tier, new_tier, finished_callback) = (tier, next_tier, new_finished_callback);
        change_tier_seconds = 0;
        show();
        UTILITIES.play_anim(avatar_animator, LEADERBOARD_STYLE.tier_anim_base_layer_strings[tier], AT_ITS_END, BASE_LAYER);
        UTILITIES.play_anim(avatar_animator, LEADERBOARD_STYLE.tier_anim_level_strings[tier], AT_ITS_END, LEVEL_LAYER);
        let_glint(tier);
    }

    void change_tier()
    {
        avatar_animator.SetTrigger(LEADERBOARD_STYLE.tier_anim_base_layer_strings[new_tier]);
        avatar_animator.SetTrigger(LEADERBOARD_STYLE.tier_anim_level_strings[new_tier]);
        let_glint(new_tier);

        SOUND_MANAGER.get().play_sfx(new_tier.CompareTo(old_tier) switch
        {
            < 0 => SOUND_STYLE.SFX_ID.LEAGUE_OVERVIEW_MOVE_DOWN_TIER,
            > 0 => SOUND_STYLE.SFX_ID.LEAGUE_OVERVIEW_MOVE_UP_TIER,
            _ => SOUND_STYLE.SFX_ID.LEAGUE_OVERVIEW_STAY_IN_TIER,
        });
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.LEAGUE_OVERVIEW_AVATAR_MOVE);
    }

    void let_glint(int tier)
    {
        for (var i = 0; i < gem_animators.Length; i++)
            UTILITIES.play_anim(gem_animators[i], i == tier ? LEADERBOARD_STYLE.GEM_ON_ANIM : LEADERBOARD_STYLE.GEM_OFF_ANIM);
    }
}
