namespace Content.Cooking;

/// <summary>The door of a machine: it swings by pictures, and what is behind it takes things only while it is open.</summary>
/// <param name="Handle">Is tapped as soon as a finger comes down on the door, however long that stays.</param>
internal sealed record ApplianceDoor(Piece Leaf, ActionGameObjectAnimator Swing, Clickable Handle)
{
    private const float FRAME = 0.06f; // seconds

    public Moment Opened => Leaf.When(Swing.animationExecute);

    public Moment Shut => Leaf.When(Swing.animationRevert);

    /// <param name="frames">From shut to open. They share the machine's pivot.</param>
    public static ApplianceDoor On(Piece machine, Holder inside, bool isOpen, params Picture[] frames)
    {
        Piece door = machine.Thing("Door");
        Piece[] leaves = door.PutEach(frames);
        Piece shut = leaves[0];
        Piece open = leaves[^1];
        ActionGameObjectAnimator swing = door.Film(FRAME, leaves);

        var made = new ApplianceDoor(door, swing, shut.Clickable);
        shut.Pressed().CountsAsTap();
        open.Pressed().Does(made.Handle.SimulateTap);
        if (isOpen)
        {
            swing.Display(leaves.Length - 1, -1);
            swing.isOn = true;
        }

        Collider2D opening = inside.Zone.zoneCollider;
        opening.IsEnabled = isOpen;
        made.Opened.Sounds(Sounds.Door.CupboardOpen).Event.WireSet(() => opening.IsEnabled, true);
        made.Shut.Sounds(Sounds.Door.CupboardClose).Event.WireSet(() => opening.IsEnabled, false);
        return made;
    }
}
