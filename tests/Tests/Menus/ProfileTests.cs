/*
 * Plays through the profile popup and the player's portrait in the top bar with clicks, keys and
 * pointer moves, and checks what is shown against the saved data. The player's own profile is
 * opened through the portrait, somebody else's by calling the popup directly. Both use the same
 * popup, so some tests make sure that nothing of one profile remains in the other.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Text;
using Kelvo.Game;

namespace Kelvo.Tests.Menus;

public class ProfileTests : PlayedMenus
{
    static PLAYER_STATS_POPUP Popup => Menus.player_stats_popup.obj;

    static string Name => F2P_SAVE_MANAGER.get().user_data.single_player_info.local_name;

    /// <summary>
    /// Blanks at both ends are dropped, markup is kept as plain text, and a long name is cut to
    /// twenty characters: "A name of far more t". A name of nothing but blanks is refused and the
    /// old one stays.
    /// </summary>
    [Theory]
    [InlineData("Ada", "Ada")]
    [InlineData("  Ada L. ", "Ada L.")]
    [InlineData("<size=400>Boo", "<size=400>Boo")]
    [InlineData("A name of far more than twenty letters", "A name of far more t")]
    [InlineData("   ", "Old name")]
    public void The_name_is_changed_by_typing_another_one(string typed, string name)
    {
        OpenMenusAsOldHand(() => F2P_SAVE_MANAGER.get().user_data.single_player_info.local_name = "Old name");
        // The lesson is marked as unseen only after the menus have opened, so it appears with the
        // profile, and the name has to be editable while it is showing.
        F2P_SAVE_MANAGER.get().user_data.tutorial_shown_array[(int)TUTORIAL_ID.TUT53_CHANGE_NAME] = false;
        OpenOwnProfile();
        Assert.True(TUTORIAL_MANAGER.any_active_popup);

        Click(Popup.own_name.Find("edit")!);
        // Selects the whole old name, so that the typed text replaces it instead of being added to
        // it.
        Press(Key.A, KeyModifiers.Command);
        Host.Raise(new TextTyped(typed));
        Press(Key.Enter);

        Assert.Equal((name, name), (Name, Popup.player_name_input_field.Label.Text));
        Assert.True(Popup.player_name_input_field.Label.IsLiteral);

        // Back leads out of the name first, then out of the profile.
        Click(Popup.own_name.Find("edit")!);
        Press(Key.Escape);
        Step(60);
        // The first Escape has ended the editing and nothing else; the popup needs the second one
        // to close.
        Assert.Equal((false, true), (Popup.player_name_input_field.IsEditing, Popup.is_popup_active));
        Press(Key.Escape);
        WaitUntil(() => !F2P_POPUP.any_active_popup);
        Assert.True(Menus.interaction_is_enabled());
    }

    [Fact]
    public void Whoever_points_at_their_face_reads_how_far_the_next_level_is()
    {
        OpenMenusAsOldHand();
        var face = Menus.top_bar.obj.Node.GetBelow<PROFILE>()!.Node;
        var distance = face.Find("distance")!;
        Assert.Equal(0, distance.Get<CanvasGroup>()!.Alpha);

        // The host reports the pointer in window coordinates, so the centre of the face is
        // converted from those of the scene.
        Host.Raise(new PointerMoved(World.Screen.ToWindow(face.Placement.SceneCentre)));
        Step(60);
        Assert.Equal(1, distance.Get<CanvasGroup>()!.Alpha);
        Assert.StartsWith($"{STAGE_DATA.get_xp_to_level_up_when_on_level(1)} ", distance.GetBelow<Label>()!.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void Whoever_links_an_outside_service_sees_its_picture_at_once()
    {
        OpenMenusAsOldHand();
        var portrait = Menus.top_bar.obj.Node.GetBelow<PROFILE>()!.picture_controller.image_component!;
        var own = portrait.Picture;

        // The delegate carries no arguments, so the address has to be in the document before it is
        // raised. What follows "asset:" is the name under which the picture is found.
        Document.single_player_info.profile_picture_url = "asset:Prowlers/drusk/drusk_IDLE";
        F2P_SIGNIN_MANAGER.signed_in_delegate.raise!();
        Assert.Same(World.Pictures.Find("Prowlers/drusk/drusk_IDLE"), portrait.Picture);

        Document.single_player_info.profile_picture_url = "";
        F2P_SIGNIN_MANAGER.signed_out_delegate.raise!();
        Assert.Same(own, portrait.Picture);
    }

    /// <summary>
    /// The category figures are pairs of numbers, here 3 of 8 and 1 of 8. That makes 37.5 and 12.5
    /// percent, and the expected 38 and 12 are in both cases the even neighbour. A category without
    /// figures reads 0% instead of failing on a division by zero.
    /// </summary>
    [Fact]
    public void A_newcomer_sees_the_figures_of_the_first_round_and_no_gap_where_prowlers_would_be()
    {
        OpenMenusAsOldHand(() =>
        {
            var user_data = F2P_SAVE_MANAGER.get().user_data;
            user_data.cash_builder_max_win = 4_500;
            (user_data.user_category_stats[0], user_data.user_category_stats[1]) = (3, 8);
            (user_data.user_category_stats[2], user_data.user_category_stats[3]) = (1, 8);
        });
        OpenOwnProfile();

        Assert.EndsWith(" 4.5K", Popup.biggest_cash_builder_won.Text);
        Assert.EndsWith(" 0", Popup.biggest_prowle_win.Text);
        Assert.Equal(["38%", "12%", "0%"], Popup.categories[..3].Select(category => category.bar.progress_indicator!.Text));
        Assert.False(Popup.prowlers.IsActive);
        Assert.True(Popup.panel.Placement.Height < 1600);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The level 7 given by the caller stands there only until the service answers with the real
    /// one, 1. The empty name is shown as "* * *" meanwhile. The player's own id serves as the
    /// other player's, because the service knows it.
    /// </summary>
    [Fact]
    public void Another_players_figures_come_from_the_service_and_cant_be_changed()
    {
        OpenMenusAsOldHand();
        var known_to_the_service = BACKEND_MANAGER.get().get_user_id()!.Value;

        Popup.show_remote_player_stats_popup(known_to_the_service, "", "", level: 7);
        Assert.Equal(("* * *", "Level 7"), (Popup.profile_object.profile_name_label!.Text, Popup.player_level.Text));
        Assert.True(Popup.wait_while_loading.IsActive);

        WaitUntil(() => Popup.main_content.IsActive);
        Assert.Equal("Level 1", Popup.player_level.Text);
        Assert.False(Popup.own_name.IsActive);
    }

    [Fact]
    public void A_profile_that_cant_be_had_closes_and_never_shows_somebody_else()
    {
        OpenMenusAsOldHand();

        Popup.show_remote_player_stats_popup(player_id: 99_999_999_999, "Nobody", "", level: 7);
        WaitUntil(() => !F2P_POPUP.any_active_popup);

        // The content must not have appeared with "Nobody" in it, and the player's own profile,
        // opened next in the same popup, has to show the player's own name.
        Assert.False(Popup.main_content.IsActive);
        OpenOwnProfile();
        Assert.Equal(Name, Popup.player_name_input_field.Label.Text);
    }

    void OpenOwnProfile()
    {
        Click(Menus.top_bar.obj.Node.GetBelow<PROFILE>()!.Node);
        WaitUntil(() => Popup.is_popup_active);
        Step(60);
    }
}
