namespace Content;

/// <summary>The sounds of something that opens and shuts.</summary>
public sealed record DoorSounds(SoundAsset Open, SoundAsset Close)
{
    public static readonly DoorSounds Cupboard = new(Sounds.Door.CupboardOpen, Sounds.Door.CupboardClose);
    public static readonly DoorSounds Drawer = new(Sounds.Door.DrawerOpen, Sounds.Door.DrawerClose);
    public static readonly DoorSounds Lid = new(Sounds.Door.LidOpen, Sounds.Door.LidClose);
    public static readonly DoorSounds Curtain = new(Sounds.Door.CurtainOpen, Sounds.Door.CurtainClose);
    public static readonly DoorSounds Fridge = new(Sounds.Door.FridgeOpen, Sounds.Door.FridgeClose);

    /// <summary>Makes the sounds of something that sounds alike when it opens and when it shuts.</summary>
    public DoorSounds(SoundAsset both) : this(both, both)
    {
    }

    /// <summary>The same sounds for something that is shut while its switch is on, as curtains are.</summary>
    public DoorSounds Reversed => new(Close, Open);
}
