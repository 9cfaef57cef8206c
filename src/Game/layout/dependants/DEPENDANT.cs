namespace Kelvo.Game;

/// <summary>Gives something one value while any of the watched objects is switched on, and another one while none is.</summary>
public abstract class DEPENDANT : EVERY_FRAME_EDITOR_SCRIPT
{
    /// <summary>Only their own switches count, not those of what they lie on.</summary>
    public List<Node>? watchedObjects;

    public override void update_body()
    {
        if (watchedObjects != null)
            set_value(watchedObjects.Exists(watched => watched.ActiveSelf));
    }

    protected abstract void set_value(bool any_is_on);
}

/// <summary>Switches its target on and off.</summary>
public class DEPENDANT_SETACTIVE : DEPENDANT
{
    public Node? target;
    public bool anyActive;
    public bool noneActive;

    protected override void set_value(bool any_is_on) => target?.SetActive(any_is_on ? anyActive : noneActive);
}

/// <summary>Changes one measure of a rectangle.</summary>
public abstract class DEPENDANT_MEASURE : DEPENDANT
{
    public Placement? target;

    protected override void set_value(bool any_is_on)
    {
        if (target != null)
            set_measure(target, any_is_on);
    }

    protected abstract void set_measure(Placement target, bool any_is_on);
}

public class DEPENDANT_HEIGHT : DEPENDANT_MEASURE
{
    public float onHeight;
    public float offHeight;

    protected override void set_measure(Placement target, bool any_is_on) =>
        target.size_y = any_is_on ? onHeight : offHeight;
}

public class DEPENDANT_Y_POS : DEPENDANT_MEASURE
{
    public float onY;
    public float offY;

    protected override void set_measure(Placement target, bool any_is_on) =>
        target.anchored_y = any_is_on ? onY : offY;
}

/// <summary>For measures that have no name of their own.</summary>
public abstract class DEPENDANT_VALUE : DEPENDANT_MEASURE
{
    public float onValue;
    public float offValue;

    protected override void set_measure(Placement target, bool any_is_on) => set_measure(target, any_is_on ? onValue : offValue);

    protected abstract void set_measure(Placement target, float value);
}

public class DEPENDANT_WIDTH : DEPENDANT_VALUE
{
    protected override void set_measure(Placement target, float value) => target.size_x = value;
}

public class DEPENDANT_X_POS : DEPENDANT_VALUE
{
    protected override void set_measure(Placement target, float value) => target.anchored_x = value;
}

public class DEPENDANT_MIN_OFFSET_Y : DEPENDANT_VALUE
{
    protected override void set_measure(Placement target, float value) => target.OffsetMin = target.OffsetMin with { Y = value };
}

public class DEPENDANT_MAX_OFFSET_Y : DEPENDANT_VALUE
{
    protected override void set_measure(Placement target, float value) => target.OffsetMax = target.OffsetMax with { Y = value };
}
