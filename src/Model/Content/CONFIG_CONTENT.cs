/*
 * Holds the game's unlock levels and switches; when WireJson reads it, a field missing from the
 * JSON keeps the value set here.
 */
namespace Kelvo.Model.Content;

/// <summary>The switches of the whole game.</summary>
public class CONFIG_CONTENT : ContentObject
{
    public const string CONTENT_ID = "config.client";

    public float special_offer_regularity_hours = 0.5f;
    public int milestone_unlock_level = 6;
    public int events_active_level = 4;
    public int red_star_unlock_level = 30;
    public int insitu_prowler_levelling_unlock_level = 5;
    public int battle_pass_unlock_level = 7;
    public bool oqs_red_star_rewards_enabled;
}
