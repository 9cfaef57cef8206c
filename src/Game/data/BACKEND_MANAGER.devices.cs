namespace Kelvo.Game;

/// <remarks>
/// Only one device of an account may play at a time, because changes of the player's document build on each other. So each
/// announces itself in the account's own chat room, and whoever hears another one stops.
/// </remarks>
public partial class BACKEND_MANAGER
{
    const string ONLINE_PREFIX = "online-";

    IDisposable? platform_subscription;
    IChatRoom? chat_room;

    /// <summary>Until the player decides to go on here.</summary>
    public static readonly SHARED<bool> playing_on_another_device = new();

    public static void send_multi_device_broadcast()
    {
        if (GLOBAL.PTR_IS_VALID_ELSE_ASSERT(instance.value, "Unexpected invalid pointer?"))
            instance.value.init_multi_device_check();
    }

    void init_multi_device_check()
    {
        if (chat_room != null)
            ENGINE.world.MainThread.Forget(chat_room.Leave());

        platform_subscription?.Dispose();
        platform_subscription = BACKEND.api.Chat.Subscribe(view => ENGINE.world.MainThread.Forget(announce(view.GeneralRoom)));
    }

    async Task announce(IChatRoom room)
    {
        chat_room = room;
        await room.Join();

        // The room may be the one that was joined before.
        room.MessageReceived -= OnMessageReceived;
        room.MessageReceived += OnMessageReceived;
        await room.Send(ONLINE_PREFIX + UTILITIES.get_multi_device_detection_device_id());
    }

    void OnMessageReceived(ChatMessage message)
    {
        if (message.SenderId == get_user_id()
            && message.Text.StartsWith(ONLINE_PREFIX, StringComparison.Ordinal)
            && message.Text[ONLINE_PREFIX.Length..] != UTILITIES.get_multi_device_detection_device_id()
            && MENUS_SCENE.can_restart)
            ENGINE.world.MainThread.Forget(show_multi_device_popup());
    }

    public static Task show_multi_device_popup()
    {
        playing_on_another_device.value = true;
        return UTILITIES.load_scene(SCENE_STYLE.MULTI_DEVICE_POPUP_SCENE);
    }
}
