namespace Kelvo.Game;

/// <summary>Shows one of several objects, and the next one when it is asked.</summary>
public class ONE_OF_MANY : Component
{
    public List<Node> objects = [];

    int shown;

    public void show_next(int step)
    {
        shown = (shown + step + objects.Count) % objects.Count;

        for (var i = 0; i < objects.Count; i++)
            objects[i].SetActive(i == shown);
    }
}
