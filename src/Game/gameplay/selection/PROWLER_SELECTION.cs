using Kelvo.Engine.Controls;

namespace Kelvo.Game;

public delegate void PROWLER_SELECTION_QUIT_PRESSED_DELEGATE();

/// <summary>Two prowlers want to play, and the player takes one of them on. The stake has been paid.</summary>
public partial class PROWLER_SELECTION : GAMEPLAY_SCREEN
{
    public PROWLER_OFFERS_FLASH prowler_offers_flash = null!;
    public Button back_button = null!;
    public QUIT_POPUP_SO quit_popup_so = null!;
    public TUTORIAL_POPUP tut22_prowler_power = null!;

    /// <summary>Asks the player whether to leave, and whether to pay for others.</summary>
    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_or_hide_popup = new();

    public static readonly SIGNAL<PROWLER_SELECTION_QUIT_PRESSED_DELEGATE> prowler_selection_quit_selected_delegate = new();

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();
        prowler_offers_flash.try_start_counting();

        if (!explain(tut22_prowler_power) && change_box_root.IsActive)
            explain(tut51_change_prowlers);
    }

    // Nothing runs here that could be paused.
    public override void pause_button_pressed()
    {
        if (back_button.IsActiveAndEnabled && !is_changing)
            back_button_pressed();
    }

    /// <summary>Takes the choice back.</summary>
    public void choose_again()
    {
        can_update = true;

        foreach (var card in prowler_offers_flash.prowlers)
            card.wait_for_choice();
    }

    public void back_button_pressed() => show_or_hide_popup.raise?.Invoke(
        quit_popup_so.get_question(quit_popup_so.body_cash_ls),
        () => prowler_selection_quit_selected_delegate.raise?.Invoke());

    protected override void OnEnabled()
    {
        base.OnEnabled();

        if (PARENT_SCENE.is_loading)
            return;

        // Coming back from a pause must not cost the player the choice.
        INDIVIDUAL_PROWLE_SCENE.can_restart.value = false;
        SOUND_MANAGER.get().play_music(SOUND_STYLE.MUSIC_ID.WHO_IS_PROWLER);
        SELECTABLE_PROWLER.prowler_chosen.listen(this, on_prowler_chosen);
        prowler_offers_flash.store_prowler_offers(INDIVIDUAL_PROWLE_SCENE.get_offers());
        prowler_offers_flash.update_prowlers();
        init_changes();
    }

    protected override void OnDisabled()
    {
        INDIVIDUAL_PROWLE_SCENE.can_restart.value = true;
        base.OnDisabled();
    }

    void on_prowler_chosen(string prowler_id, int prowler_level)
    {
        GAMEPLAY_DATA.get().change_prowlers_bought = num_change_prowlers_bought;
        GAMEPLAY_DATA.get().change_prowlers_ads_watched = NUM_REWARDED_ADS - num_rewarded_ads_remaining;
        post_finished_event();
    }
}
