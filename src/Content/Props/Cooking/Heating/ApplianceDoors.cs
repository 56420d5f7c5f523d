namespace Content.Cooking;

/// <summary>The door of a machine. Things can be put into the machine only while the door is open.</summary>
/// <param name="Leaf">The door itself.</param>
/// <param name="Swing">The action that opens the door when it is executed, and shuts the door when it is reverted.</param>
/// <param name="Handle">
/// Is tapped as soon as a finger presses the door, whether the door is shut or open. Components that move the door themselves
/// listen for this tap.
/// </param>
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
        ActionGameObjectAnimator swing = leaf.AddPartAnimation(FRAME_SECONDS, states);

        // The picture of the shut door is the handle. While the door is open, a press on the picture of the open door taps that handle.
        var door = new ApplianceDoor(leaf, swing, shut.Clickable);
        shut.Pressed().CountsAsTap();
        open.Pressed().Does(door.Handle.SimulateTap);
        if (isOpen) ShowOpen(swing, lastState: states.Length - 1);

        Collider2D opening = inside.Zone.zoneCollider;
        opening.IsEnabled = isOpen;
        door.Opened.Sounds(Sounds.Door.CupboardOpen).Event.WireSet(() => opening.IsEnabled, true);
        door.Shut.Sounds(Sounds.Door.CupboardClose).Event.WireSet(() => opening.IsEnabled, false);
        return door;
    }

    /// <summary>Lets each tap open or shut the door. This is for machines whose components don't do that themselves.</summary>
    public void SwingsAtTap() => Handle.pointerTap.Wire(Swing.ExecuteRevert);

    /// <summary>Adds an action that shuts the door if it is open.</summary>
    public Action AddShutting()
    {
        ActionConditions shutIfOpen = Leaf.Add<ActionConditions>();
        shutIfOpen.If(When.Member((ActionGameObjectAnimator it) => it.isOn).OfSource.Yes, Swing.Revert);
        return shutIfOpen.Execute;
    }

    /// <summary>Lets a door be open from the beginning.</summary>
    private static void ShowOpen(ActionGameObjectAnimator swing, int lastState)
    {
        swing.Display(lastState, newDirection: -1); // the next run shuts the door
        swing.isOn = true;
    }
}
