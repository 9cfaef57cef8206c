namespace Kelvo.Game;

/// <summary>Sends an object from one place to the next, again and again.</summary>
public class FLIGHT_TRIAL : Component
{
    const float REST = 0.4f;

    public MOVE_TO_WORLD_TARGET moved = null!;
    public Placement[] places = [];

    int next_place;

    protected override void OnStarted() => fly();

    void fly()
    {
        moved.move_target_world_pos = places[next_place++ % places.Length].ScenePosition;
        moved.start_move(fly, REST);
    }
}
