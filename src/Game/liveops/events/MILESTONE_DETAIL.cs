/*
 * Shows one milestone with its steps, its header and footer, and the buttons to claim or to go on.
 * init takes the view, and show draws from event_view, which the tabs and rankings read too; after
 * a claim update_after_claim calls show again with the new view. show ends in show_tab, which
 * settles the buttons through show_buttons. claim sends the request and then shows what was won.
 */
using Kelvo.Engine.Text;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Game;

/// <summary>All steps of a milestone: what each of them asks for and gives.</summary>
public partial class MILESTONE_DETAIL : MENU_SCREEN_WITH_MENU_BARS
{
    public Label header_label = null!;
    public Label points_value_label = null!;
    public Label completed_value_label = null!;

    /// <summary>Each event may fill them in its own way.</summary>
    public Node header = null!;
    public Node footer = null!;

    public Node milestones_content_parent = null!;
    public SCROLL_RECT_EX milestones_scroll_rect = null!;
    public DYNAMIC_LAYOUT_GROUP dynamic_layout = null!;
    public MILESTONE_STEP step_prefab = null!;

    /// <summary>There as long as there is something to claim; then the other one, while the milestone runs.</summary>
    public BASE_BUTTON claim_button = null!;
    public BASE_BUTTON go_button = null!;
    public Label claim_label = null!;
    public INDICATOR claim_breadcrumb = null!;
    public LocalisedText claim_string_ls = null!;
    public LocalisedText claim_all_string_ls = null!;

    public LocalisedText claimed_rewards_popup_title_ls = null!;
    public LocalisedText claimed_rewards_popup_body_ls = null!;
    public LocalisedText claimed_rewards_popup_ok_button_ls = null!;

    EVENT_VIEW event_view = null!;

    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_claimed_rewards_popup_delegate = new();

    /// <summary>Each time that a card of the milestones leads here.</summary>
    public void init(EVENT_VIEW view)
    {
        // show ends by drawing the board from these lists, so they are emptied first; otherwise
        // the board of the event before would stand there until a reply comes.
        top_100_leaderboard = find_me_leaderboard = [];
        show(view);
        show_rankings();
    }

    public void go_button_pressed()
    {
        // A round is pointed out only when the button leads to the main menu.
        if (assets.go_button_state == MENUS_SCENE.STATE.MAIN_MENU)
            MAIN_MENU.point_out(assets.go_round);

        button_pressed(assets.go_button_state);
    }

    public void claim_button_pressed() => World.MainThread.Forget(claim());

    protected override void OnEnabled()
    {
        base.OnEnabled();
        MILESTONE_MANAGER.update_event_after_claim.listen(this, update_after_claim);
    }

    // Meanwhile the player may look at another event.
    void update_after_claim(EVENT_VIEW view)
    {
        if (view.id == event_view.id)
            show(view);
    }

    void show(EVENT_VIEW view)
    {
        // Set before anything is drawn, since assets, show_steps and show_tabs read it and take no
        // parameter.
        event_view = view;
        header_label.Text = MILESTONE_MANAGER.get_localised_string_for_event(view, LOCALISATION_SUFFIX_TITLE);
        header.destroy_children();
        footer.destroy_children();
        UTILITIES.create_instance(MILESTONE_MANAGER.get_look(view, row => row.header_variant_prefab), header).init(view);
        UTILITIES.create_instance(MILESTONE_MANAGER.get_look(view, row => row.footer_variant_prefab), footer);
        show_steps();
        show_tabs();
        show_tab(TAB.MILESTONES);
    }

    void show_steps()
    {
        var num_milestones = MILESTONE_MANAGER.get_num_milestones(event_view);
        milestones_content_parent.destroy_children();

        // What has been claimed makes room for what is still to come.
        var claimed = Enumerable.Range(0, num_milestones).ToLookup(step => step < event_view.stat_json.next_claim_index);

        // With 5 steps and next_claim_index 2 the order is 2, 3, 4, 0, 1. Each step keeps its own
        // number. A lookup gives an empty sequence for a missing key, so all or none claimed needs
        // no case of its own.
        foreach (var step in claimed[false].Concat(claimed[true]))
            UTILITIES.create_instance(step_prefab, milestones_content_parent).init(event_view, step);

        dynamic_layout.force_update();
        points_value_label.Text = UTILITIES.get_string_with_thousand_separators((long)event_view.score);
        completed_value_label.Text = $"{MILESTONE_MANAGER.get_num_earned(event_view.event_view)}/{num_milestones}";
    }

    void show_buttons()
    {
        // On the other tabs the count is taken as 0, which hides the claim button there and lets
        // go_button show in the rankings even though rewards wait.
        var claimable = shown_tab == TAB.MILESTONES ? MILESTONE_MANAGER.get_num_claimable(event_view) : 0;
        claim_label.Text = (claimable < 2 ? claim_string_ls : claim_all_string_ls).Text;
        claim_breadcrumb.setup(claimable);
        UTILITIES.set_object_visible(claim_button, claimable > 0);
        UTILITIES.set_object_visible(go_button, claimable == 0 && shown_tab != TAB.LEADERBOARD && event_view.is_active);
    }

    async Task claim()
    {
        // Keeps a second press from sending the claim again before the reply. The finally below
        // frees the button even when the call fails, and then the popup is skipped.
        claim_button.Interactable = false;
        // Held until the method is left, so through the popup as well, or until the early return
        // when nothing was claimed.
        using var held = WALLET.hold_back(this);
        MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE reply;

        try
        {
            reply = await MILESTONE_MANAGER.get().claim_event(event_view.id);
        }
        finally
        {
            claim_button.Interactable = true;
        }

        if (reply.claimed_reward_ids.Count == 0)
            return;

        // Built from the reply alone, so it stays right when the player has moved to another
        // event. Zip pairs each id with the quantity at the same place.
        await GENERIC_POPUP.show_until_closed(show_claimed_rewards_popup_delegate, new PURCHASE_LISTING_BUTTON.PURCHASE_POPUP_PARAMS
        {
            title = $"{claimed_rewards_popup_title_ls}",
            body = $"{claimed_rewards_popup_body_ls}",
            ok_text = $"{claimed_rewards_popup_ok_button_ls}",
            has_x_button = true,
            purchased_listing = PURCHASE_LISTING_BUTTON.get_listing_of_rewards(reply.claimed_reward_ids.Zip(reply.claimed_reward_quantities)),
        });
    }
}
