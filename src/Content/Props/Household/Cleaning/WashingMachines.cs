using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>
/// A washing machine, with soap for it and a cloth to wipe with. A child puts clothes in and presses the button. The door shuts, and the
/// clothes turn in soapy water until a bell rings.
/// </summary>
public static class WashingMachines
{
    /// <summary>A box of soap. It is used when it is held over the machine's open tray.</summary>
    public static readonly ToyKind Soap =
        new(Detergent, Stuff.Paper) { SetUp = toy => toy.TiltsAt(_soapTray, degrees: 70, Sounds.Tap.Rattle) };

    /// <summary>A cloth that wipes dirty things clean, and that can be washed.</summary>
    public static readonly ToyKind Cloth = new(WipingCloth, Stuff.Cloth) { SetUp = toy => toy.OfKind(_wipingCloth).Wipes() };

    private const string BODY = "Washing machine/Body"; // the name by which the machine finds its body

    // Heights, in pixels from the machine's foot.
    private const float WINDOW_Y = -106;
    private const float PANEL_Y = -220;

    private const float DOOR_FRAME_SECONDS = 0.08f; // for which each picture of the swinging door is shown
    private const float SHAKE_SECONDS = 0.06f; // from one side to the other

    private static readonly Asset<KeyTag> _wipingCloth = Tags.DefineKind(WashingMachine.WIPING_CLOTH_KIND);
    private static readonly Asset<SocketTag> _soapTray = SocketTagValues.DefineTag("SOAP_TRAY");
    private static readonly Asset<ParticleSystem> _water = new("Puffs/Washing", MakeWater);

    /// <summary>Adds the machine, with its foot at this position. A room can have only one.</summary>
    /// <returns>The top of the machine, on which things can stand.</returns>
    public static Surface AddWashingMachine(this Stage room, float x, float y)
    {
        Piece furniture = room.AddFurniture("Washing machine", x, y, shadowRadius: 124);
        Piece body = furniture.AddGroup("Body").FindableAs(BODY);
        Piece window = body.AddDrum();
        Piece doorway = body.AddGroup("Doorway");
        Holder stowaway = body.AddHidingPlace(0, -34, bottom: -8).ForChildren();
        body.Layers(WasherBody);
        Piece tray = body.AddTray();
        Piece lamp = body.Put(WasherLampOff, 58, PANEL_Y);
        TextMesh timer = body.AddDigits("", 2, PANEL_Y, size: 26);
        Moment start = body.AddButton(WasherButton, WasherButtonPressed, 88, PANEL_Y).Sounds(Sounds.Switch.Button);
        body.AddDoor(doorway, stowaway);
        Piece washing = body.AddGroup("Washing", 0, WINDOW_Y).TouchArea(0, 0, width: 110, height: 110);

        WashingMachine machine = furniture.Add<WashingMachine>();
        machine.staticGO = furniture.Add<DynamicGetReference>(); // finds the body by its name
        machine.staticGO.crossSceneReference = FindableObjects.ReferenceTo(BODY);
        machine.staticGO.serializableType = typeof(Transform);

        // The machine knows these parts only by where they are among all parts of the body. So the body must be complete by now.
        machine.rotatingThingyIndex = window.Transform.SiblingIndex;
        machine.buttonIndex = start.Owner.Transform.SiblingIndex;
        machine.trayIndex = tray.Transform.SiblingIndex;
        machine.timerIndex = timer.Transform.SiblingIndex;
        machine.getClothesOutIndex = washing.Transform.SiblingIndex;
        machine.onOffLightIndex = lamp.Transform.SiblingIndex;

        machine.socket = furniture.AddContainer(0, WINDOW_Y + 60, width: 150, reachAbove: 130).WithoutPreview().Socket;
        machine.onSprite = WasherLampOn;
        machine.offSprite = WasherLampOff;
        machine.workingSound = furniture.AddSoundPlayer(Sounds.House.WashingMachine);
        machine.dingSound = furniture.AddSoundPlayer(Sounds.Kitchen.Ding);
        return furniture.AddShelf(left: -116, right: 116, y: -254);
    }

    /// <summary>
    /// Adds the drum, with cloths and water in it, and the movements of the machine. It shows a cloth for each thing that it washes.
    /// </summary>
    /// <returns>The window, behind which the drum turns.</returns>
    private static Piece AddDrum(this Piece body)
    {
        Piece window = body.AddGroup("Window", 0, WINDOW_Y);
        Piece drum = window.Put(WasherDrum); // has to be the first part of the window, where the machine looks for the drum
        foreach (Picture picture in new Picture[] { WasherCloth1, WasherCloth2, WasherCloth3, WasherCloth4 })
        {
            Piece cloth = drum.Put(picture).Hidden();
            cloth.Renderer.SortingOrder++;
            cloth.Add<ActionSpriteTint>();
        }

        // The drum turns on by a third of a turn again and again.
        ActionTransform turning = Motions.Turn(window, degrees: -120, seconds: 0.5f, EaseType.Linear);
        turning.target = drum.Transform;
        turning.m_transform.Rotation.animationType = ActionModule.AnimateType.ChangeBy;
        window.WhenEnded(turning.m_transform).Does(turning.Execute);

        ParticleSystemEntity water = Puff.Bubbles.StreamFrom(window.AddGroup("Water"), perSecond: 5);
        water.template = _water;
        water.autoPlay = false;
        water.size = new Vector2(0.1f, 0.18f);

        // The machine shakes from one side to the other and back, again and again.
        ActionTransform shaking = Motions.Turn(body, degrees: 1, SHAKE_SECONDS, EaseType.EaseInOut);
        body.WhenEnded(shaking.m_transform).Does(shaking.Revert);
        body.WhenRevertEnded(shaking.m_transform).Does(shaking.Execute);
        return window;
    }

    /// <summary>Makes the water in the drum. Its only part are the suds, which the machine shows if there is soap.</summary>
    private static ParticleSystem MakeWater()
    {
        ParticleSystem drops = new GameObject("Water").AddComponent<ParticleSystem>();
        drops.Renderer.Sprites = [Icons.Droplet.Value];
        drops.ColorOverLife = Gradient.Fading((0, 1), (0.6f, 1), (1, 0));
        Piece.Wrap(new GameObject("Suds", drops.Transform)).Hidden().Put(WasherSuds1);
        return drops;
    }

    /// <summary>Adds a tray that a touch pulls out. Soap that is held over it then fills it.</summary>
    private static Piece AddTray(this Piece body)
    {
        Piece tray = body.AddGroup("Tray");
        Piece shut = tray.Put(WasherTrayClosed);
        Piece open = tray.AddGroup("Open").Layers(WasherTrayOpenBack);
        Piece soap = open.Put(WasherTraySoap).Hidden();
        open.Layers(WasherTrayOpenFront);
        ActionGameObjectSwap sliding = tray.Add<ActionGameObjectSwap>();
        sliding.actionModule.targetGameObject = shut.GameObject;
        sliding.actionModule.swapTargetGameObject = open.GameObject;
        tray.TouchArea(-73, PANEL_Y, width: 70, height: 60).Pressed().Sounds(Sounds.Door.DrawerOpen).Does(sliding.ExecuteRevert);

        // The machine sets this value to false when it has used up the soap. Any change hides the soap, so new soap is shown only after it.
        DataHolderBool hasSoap = tray.Add<DataHolderBool>();
        hasSoap.values = [false];
        tray.When(hasSoap.ValueChanged).Hides(soap);
        Moment filled = open.AddHoverZone("Inside", Board.Box(-73, PANEL_Y - 30, width: 90, height: 120), _soapTray).HeldOver;
        filled.Event.WireCall(() => hasSoap.SetValue(true, 0, add: true));
        filled.Shows(soap).Puffs(Puff.Dust, -73, PANEL_Y);
        open.Hidden();
        return tray;
    }

    /// <summary>
    /// Adds the door. Nobody is ever shut in or washed: as soon as the door begins to shut, whoever hides in the machine tumbles out.
    /// </summary>
    /// <param name="doorway">A part behind the door, which decides how far in front the door is for fingers.</param>
    /// <param name="stowaway">The hiding place in the machine, which takes people only while the door is open.</param>
    private static void AddDoor(this Piece body, Piece doorway, Holder stowaway)
    {
        Piece door = body.AddGroup("Door", 0, WINDOW_Y);
        Piece leaf = door.Put(WasherDoor1);
        ActionSpriteAnimator swing = door.AddFrameAnimation(leaf, DOOR_FRAME_SECONDS, WasherDoor1, WasherDoor2, WasherDoor3);
        door.TouchArea(-30, 0, width: 210, height: 170).Pressed().Does(swing.ExecuteRevert);

        // A finger on somebody who looks out has to find them, and not the door.
        door.GetOrAdd<Clickable>().sortingGroup = doorway.GetOrAdd<SortingGroup>();

        door.When(swing.animationExecute).Sounds(Sounds.Door.FridgeOpen);
        Collider2D entrance = stowaway.Zone.zoneCollider;
        entrance.IsEnabled = false;
        door.When(swing.animationExecute).Event.WireSet(() => entrance.IsEnabled, true);
        door.When(swing.animationRevert).Sounds(Sounds.Door.FridgeClose).Puffs(Puff.Bubbles).Event
            .WireSet(() => entrance.IsEnabled, false)
            .WireCall(() => stowaway.Socket.TryToRemoveAll(drop: true, supressWarnings: true));
    }
}
