namespace Content.Cooking;

/// <summary>The door of a machine. Things can be put into the machine only while the door is open.</summary>
/// <param name="Leaf">The door itself.</param>
/// <param name="Swing">Plays the pictures of the door, from shut to open.</param>
/// <param name="Handle">What a machine listens to for taps on the door. Each press counts as a tap as soon as it begins.</param>
internal sealed record ApplianceDoor(Piece Leaf, ActionGameObjectAnimator Swing, Clickable Handle)
{
    private const float FRAME_SECONDS = 0.06f;

    /// <summary>The door begins to open.</summary>
    public Moment Opened => Leaf.When(Swing.animationExecute);

    /// <summary>The door begins to shut.</summary>
    public Moment Shut => Leaf.When(Swing.animationRevert);

    /// <summary>Adds a door to a machine.</summary>
    /// <param name="inside">The place behind the door.</param>
    /// <param name="frames">The pictures of the door, from shut to open. They share the machine's pivot.</param>
    public static ApplianceDoor On(Piece machine, Holder inside, bool isOpen, params Picture[] frames)
    {
        Piece leaf = machine.AddGroup("Door");
        Piece[] states = leaf.PutEach(frames);
        Piece shut = states[0];
        Piece open = states[^1];
        ActionGameObjectAnimator swing = leaf.AddFrameAnimation(FRAME_SECONDS, states);

        // The shut door is the handle. A touch on the open one, which is another picture, is passed on to it.
        var door = new ApplianceDoor(leaf, swing, shut.Clickable);
        shut.Pressed().CountsAsTap();
        open.Pressed().Does(door.Handle.SimulateTap);
        if (isOpen)
        {
            swing.Display(states.Length - 1, newDirection: -1); // the next run shuts the door
            swing.isOn = true;
        }

        Collider2D opening = inside.Zone.zoneCollider;
        opening.IsEnabled = isOpen;
        door.Opened.Sounds(Sounds.Door.CupboardOpen).Event.WireSet(() => opening.IsEnabled, true);
        door.Shut.Sounds(Sounds.Door.CupboardClose).Event.WireSet(() => opening.IsEnabled, false);
        return door;
    }
}
