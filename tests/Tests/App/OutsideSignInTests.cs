/*
 * Signs in through the social network and the games service and checks which account is played
 * afterwards. Both are the same OutsideServices object, installed before the managers are
 * initialised, and the backend learns whose a token is through the Identify override. The
 * manager's delegates add a word to outcomes, so a test can compare the whole course of events in
 * order. The question about another account is not answered by itself: its two callbacks are kept
 * in accept and decline, and the test calls one. SignInWith and SignOutOf take the steps that the
 * game needs to finish.
 */
using Kelvo.Game;
using Kelvo.Model.Backend;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.App;

public class OutsideSignInTests : SessionTest
{
    readonly OutsideServices services = new();
    readonly List<string> outcomes = [];
    Action? accept;
    Action? decline;

    public OutsideSignInTests() : base(withAssets: true)
    {
        OUR_FACEBOOK_MANAGER.platform.value = services;
        SIGN_IN_WITH_GPGS.platform.value = services;
        SignIn();
        F2P_FACEBOOK_MANAGER.get()!.init();
        KELVO_SIGNIN_MANAGER.init();
        F2P_SIGNIN_MANAGER.signed_in_delegate.add(() => outcomes.Add("signed in"));
        F2P_SIGNIN_MANAGER.signed_out_delegate.add(() => outcomes.Add("signed out"));
        F2P_SIGNIN_MANAGER.recover_account_accepted_delegate.add(() => outcomes.Add("plays the other"));
        F2P_SIGNIN_MANAGER.recover_account_cancelled_delegate.add(() => outcomes.Add("stays"));
        F2P_SIGNIN_MANAGER.error_delegate.add(_ => outcomes.Add("error"));
        F2P_SIGNIN_MANAGER.show_recover_popup.add((_, ok, cancel) => (accept, decline) = (ok, cancel));
    }

    public static TheoryData<IdentityProvider> Providers => [IdentityProvider.SocialNetwork, IdentityProvider.GamesService];

    /// <summary>
    /// Read from the session each time, so it follows a change of account. A test that compares
    /// accounts has to keep the Id beforehand.
    /// </summary>
    static UserRecord User => BACKEND.api.Session.User;

    static F2P_SIGNIN_MANAGER Manager => F2P_SIGNIN_MANAGER.get();

    [Theory]
    [MemberData(nameof(Providers))]
    public void Who_is_free_there_is_tied_to_the_account_until_the_player_signs_out(IdentityProvider provider)
    {
        // The guest's name is kept because signing out has to bring it back in place of “Ada”.
        var guest = Document.single_player_info.name;

        SignInWith(provider);
        Assert.True(User.Has(provider));
        Assert.Equal(("Ada", services.user_image_url), (Document.single_player_info.name, Document.single_player_info.profile_picture_url));

        SignOutOf(provider);
        Assert.False(User.Has(provider));
        Assert.Equal((guest, ""), (Document.single_player_info.name, Document.single_player_info.profile_picture_url));
        Assert.False(services.IsLoggedIn);

        SignInWith(provider);
        Assert.Equal(["signed in", "signed out", "signed in"], outcomes);
        // Both kinds of token contain this text, as in “ada token 1” and “ada token of the
        // network”, so one that reached the log would be found.
        Assert.DoesNotContain(Host.Lines, line => line.Message.Contains(" token "));
    }

    [Theory]
    [MemberData(nameof(Providers))]
    public void Whom_the_service_has_forgotten_signs_in_once_more(IdentityProvider provider)
    {
        SignInWith(provider);
        // Only the service and the saved app data forget the player; the account itself keeps the
        // tie. Signing in again must therefore count as “signed in” and not raise the question
        // about another account.
        services.log_out();
        F2P_SAVE_MANAGER.get_app_data().reset_platform_user_info();
        Assert.False(F2P_UTILITIES.signed_in_to_facebook(User) || F2P_UTILITIES.signed_in_to_platform(User));

        SignInWith(provider);
        Assert.True(provider == IdentityProvider.SocialNetwork ? F2P_UTILITIES.signed_in_to_facebook(User) : F2P_UTILITIES.signed_in_to_platform(User));
        Assert.Equal(["signed in", "signed in"], outcomes);
    }

    [Theory]
    [MemberData(nameof(Providers))]
    public void Who_plays_another_account_chooses_between_the_two(IdentityProvider provider)
    {
        SignInWith(provider);
        // The first account has to be saved before a new user takes over the session, since
        // accepting later loads that account's document again.
        SaveManager.save();
        Step(10);
        var first = User.Id;
        Assert.True(Finish(BACKEND_MANAGER.get().create_new_user("test")));
        var second = User.Id;

        SignInWith(provider);
        decline!();
        // Declining keeps the second account and also logs out of the service, so the next attempt
        // starts afresh and asks again.
        Assert.Equal((second, false), (User.Id, services.IsLoggedIn));

        SignInWith(provider);
        accept!();
        // The callback only starts the change; the other account and its document need further
        // steps to arrive.
        Step(30);
        Assert.Equal((first, true), (User.Id, User.Has(provider)));
        Assert.Equal(first, Document._id);
        Assert.Equal(["signed in", "stays", "plays the other"], outcomes);
    }

    [Fact]
    public void An_account_that_nobody_can_read_any_more_is_not_offered()
    {
        List<string> told = [];
        F2P_SIGNIN_MANAGER.show_error_popup.add((options, _, cancel, _) =>
        {
            told.Add(options!.body);
            cancel!();
        });
        SignInWith(IdentityProvider.GamesService);
        // Saved with this old version, the first account is one the game will no longer load. The
        // player gets an error instead of the choice, so accept is still null at the end.
        Document.save_data_version = "0.9.0";
        SaveManager.save();
        Step(10);
        Assert.True(Finish(BACKEND_MANAGER.get().create_new_user("test")));

        SignInWith(IdentityProvider.GamesService);

        Assert.Contains("was last here so long ago", Assert.Single(told));
        Assert.Equal((null, "signed in error"), (accept, string.Join(' ', outcomes)));
    }

    [Theory]
    [MemberData(nameof(Providers))]
    public void A_service_that_refuses_or_answers_when_somebody_else_plays_changes_nothing(IdentityProvider provider)
    {
        services.Refuses = true;
        SignInWith(provider);
        Assert.Equal(["error"], outcomes);

        services.Refuses = false;
        services.IsSilent = true;
        SignInWith(provider);
        // The account changes while the sign-in still waits for its answer. The answer that comes
        // afterwards must not tie the service to the new account, which is why its identities stay
        // empty.
        Assert.True(Finish(BACKEND_MANAGER.get().create_new_user("test")));
        services.IsSilent = false;
        // With the silence over, questions that an answer leads to are answered directly, so the
        // loop ends once the waiting ones are gone.
        while (services.Answers.TryDequeue(out var answer))
            answer();
        Step(30);

        Assert.Empty(User.Identities);
        Assert.Equal(["error", "stays"], outcomes);
    }

    [Theory]
    [MemberData(nameof(Providers))]
    public void A_silent_service_keeps_nobody_from_deleting_the_account(IdentityProvider provider)
    {
        SignInWith(provider);
        var player = User.Id;

        services.IsSilent = true;
        // Leaving the outside services is part of the deletion, yet it must come to an end
        // although none of them replies.
        Assert.True(Finish(BACKEND_MANAGER.get().delete_user(Manager.leave_outside_services)));
        services.IsSilent = false;

        Assert.NotEqual(player, User.Id);
        SignInWith(provider);
        // A second “signed in”, not a question: the deleted account no longer holds the player's
        // identity, so the new one can have it.
        Assert.Equal(["signed in", "signed in"], outcomes);
    }

    protected override string? Identify(string token) => services.Identify(token);

    void SignInWith(IdentityProvider provider)
    {
        if (provider == IdentityProvider.SocialNetwork)
            Manager.login_with_facebook();
        else
            Manager.login_with_google();
        Step(30);
    }

    void SignOutOf(IdentityProvider provider)
    {
        if (provider == IdentityProvider.SocialNetwork)
            Manager.logout_from_facebook();
        else
            Manager.logout_from_google(fire_event: true);
        Step(30);
    }
}
