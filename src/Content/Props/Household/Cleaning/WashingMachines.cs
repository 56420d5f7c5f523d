using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>
/// A washing machine, with soap for it and a cloth to wipe with. A child puts clothes in and presses the button. The door shuts, and the
/// clothes turn in soapy water until a bell rings. The component <see cref="WashingMachine"/> runs the machine.
/// </summary>
public static class WashingMachines
{
    /// <summary>A box of soap. It is used when it is held over the machine's open tray.</summary>
    public static readonly ToyKind Soap =
        new(Detergent, Stuff.Paper) { SetUp = toy => toy.TiltsAt(_soapTray, degrees: 70, Sounds.Tap.Rattle) };

    /// <summary>A cloth that wipes dirty things clean, and that can be washed.</summary>
    public static readonly ToyKind Cloth = new(WipingCloth, Stuff.Cloth) { SetUp = toy => toy.OfKind(_wipingCloth).Wipes() };

    private const string BODY = "Washing machine/Body"; // the name by which the machine finds its body

    // Pixels from the machine's foot.
    private const float WINDOW_Y = -106; // the middle of the window in the door
    private const float DRUM_FLOOR_Y = WINDOW_Y + 60; // where the clothes lie
    private const float PANEL_Y = -220; // the row with the tray, the lamp, the timer and the button
    private const float TRAY_X = -73;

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
        BodyParts parts = body.AddParts();
        WashingMachine machine = furniture.AddMachine(parts);
        machine.socket = furniture.AddContainer(0, DRUM_FLOOR_Y, width: 150, reachAbove: 130).WithoutPreview().Socket;
        machine.onSprite = WasherLampOn;
        machine.offSprite = WasherLampOff;
        machine.workingSound = furniture.AddSoundPlayer(Sounds.House.WashingMachine);
        machine.dingSound = furniture.AddSoundPlayer(Sounds.Kitchen.Ding);
        return furniture.AddShelf(left: -116, right: 116, y: -254);
    }

    /// <summary>Adds all parts of the machine's body, from back to front.</summary>
    /// <remarks>
    /// The component takes the body's first <see cref="ActionSpriteAnimator"/> for the one of the door. So no part before the door may have
    /// one.
    /// </remarks>
    private static BodyParts AddParts(this Piece body)
    {
        Piece window = body.AddWindow();
        Piece doorway = body.AddGroup("Doorway"); // an empty part behind the hiding place: see AddDoor
        Holder stowaway = body.AddHidingPlace(0, -34, bottom: -8).ForChildren();
        body.Layers(WasherBody);
        Piece tray = body.AddTray();
        Piece lamp = body.Put(WasherLampOff, 58, PANEL_Y);
        TextMesh timer = body.AddDigits("", 2, PANEL_Y, size: 26);
        Moment start = body.AddButton(WasherButton, WasherButtonPressed, 88, PANEL_Y).Sounds(Sounds.Switch.Button);
        body.AddDoor(doorway, stowaway);
        Piece washing = body.AddGroup("Washing", 0, WINDOW_Y).TouchArea(0, 0, width: 110, height: 110);
        return new(window.Transform, start.Owner.Transform, tray.Transform, timer.Transform, washing.Transform, lamp.Transform);
    }

    /// <summary>Adds the component that washes, and tells it where the parts of the body are.</summary>
    private static WashingMachine AddMachine(this Piece furniture, BodyParts parts)
    {
        WashingMachine machine = furniture.Add<WashingMachine>();
        machine.staticGO = furniture.Add<DynamicGetReference>(); // finds the body by its name
        machine.staticGO.crossSceneReference = FindableObjects.ReferenceTo(BODY);
        machine.staticGO.serializableType = typeof(Transform);

        // The machine saves only the number of each part among all parts of the body.
        machine.rotatingThingyIndex = parts.Window.SiblingIndex;
        machine.buttonIndex = parts.Button.SiblingIndex;
        machine.trayIndex = parts.Tray.SiblingIndex;
        machine.timerIndex = parts.Timer.SiblingIndex;
        machine.getClothesOutIndex = parts.Washing.SiblingIndex;
        machine.onOffLightIndex = parts.Lamp.SiblingIndex;
        return machine;
    }

    /// <summary>
    /// Adds the window with the drum behind it, and the movements of the machine. The drum shows a cloth for each thing in the machine.
    /// </summary>
    private static Piece AddWindow(this Piece body)
    {
        Piece window = body.AddGroup("Window", 0, WINDOW_Y);
        Piece drum = window.Put(WasherDrum); // has to be the first part of the window, where the machine looks for the drum
        foreach (Picture picture in new Picture[] { WasherCloth1, WasherCloth2, WasherCloth3, WasherCloth4 })
        {
            Piece cloth = drum.Put(picture).Hidden();
            cloth.Renderer.SortingOrder++;
            cloth.Add<ActionSpriteTint>();
        }

        window.AddTurning(drum);
        ParticleSystemEntity water = Puff.Bubbles.StreamFrom(window.AddGroup("Water"), perSecond: 5);
        water.template = _water;
        water.autoPlay = false;
        water.size = new Vector2(0.1f, 0.18f); // units: from the smallest drop to the largest
        body.AddShaking();
        return window;
    }

    /// <summary>
    /// Adds the action that turns the drum, by a third of a turn again and again. The machine looks for it on the window.
    /// </summary>
    private static void AddTurning(this Piece window, Piece drum)
    {
        ActionTransform turning = Motions.Turn(window, degrees: -120, seconds: 0.5f, EaseType.Linear);
        turning.target = drum.Transform;
        turning.m_transform.Rotation.animationType = ActionModule.AnimateType.ChangeBy;
        window.WhenEnded(turning.m_transform).Does(turning.Execute);
    }

    /// <summary>
    /// Adds the action that shakes the machine from one side to the other and back, again and again. The machine looks for it on the body.
    /// </summary>
    private static void AddShaking(this Piece body)
    {
        ActionTransform shaking = Motions.Turn(body, degrees: 1, SHAKE_SECONDS, EaseType.EaseInOut);
        body.WhenEnded(shaking.m_transform).Does(shaking.Revert);
        body.WhenRevertEnded(shaking.m_transform).Does(shaking.Execute);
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
        tray.TouchArea(TRAY_X, PANEL_Y, width: 70, height: 60).Pressed().Sounds(Sounds.Door.DrawerOpen)
            .Does(sliding.ExecuteRevert); // opens the tray if it is shut, and shuts it if it is open

        // Any change of this value hides the soap. The machine sets it to false when the soap is used up.
        DataHolderBool hasSoap = tray.Add<DataHolderBool>();
        hasSoap.values = [false];
        tray.When(hasSoap.ValueChanged).Hides(soap);

        // New soap sets the value to true, and is shown only after that, since this change hides the soap as well.
        Moment filled = open.AddHoverZone("Inside", Board.Box(TRAY_X, PANEL_Y - 30, width: 90, height: 120), _soapTray).HeldOver;
        filled.Event.WireCall(() => hasSoap.SetValue(true, index: 0, add: true));
        filled.Shows(soap).Puffs(Puff.Dust, TRAY_X, PANEL_Y);
        open.Hidden();
        return tray;
    }

    /// <summary>
    /// Adds the door. Nobody is ever shut in or washed: as soon as the door begins to shut, whoever hides in the machine tumbles out.
    /// </summary>
    /// <param name="doorway">
    /// An empty part behind the hiding place. For fingers, the door is there, so that they find somebody who looks out, and not the door in
    /// front of them.
    /// </param>
    /// <param name="stowaway">The hiding place in the machine, which takes people only while the door is open.</param>
    private static void AddDoor(this Piece body, Piece doorway, Holder stowaway)
    {
        Piece door = body.AddGroup("Door", 0, WINDOW_Y);
        Piece leaf = door.Put(WasherDoor1);
        ActionSpriteAnimator swing = door.AddFrameAnimation(leaf, DOOR_FRAME_SECONDS, WasherDoor1, WasherDoor2, WasherDoor3);
        door.TouchArea(-30, 0, width: 210, height: 170).Pressed().Does(swing.ExecuteRevert); // opens or shuts the door
        door.GetOrAdd<Clickable>().sortingGroup = doorway.GetOrAdd<SortingGroup>();

        door.When(swing.animationExecute).Sounds(Sounds.Door.FridgeOpen);
        Collider2D entrance = stowaway.Zone.zoneCollider;
        entrance.IsEnabled = false;
        door.When(swing.animationExecute).Event.WireSet(() => entrance.IsEnabled, true);
        door.When(swing.animationRevert).Sounds(Sounds.Door.FridgeClose).Puffs(Puff.Bubbles).Event
            .WireSet(() => entrance.IsEnabled, false)
            .WireCall(() => stowaway.Socket.TryToRemoveAll(drop: true, supressWarnings: true));
    }

    /// <summary>The parts of the body that the component has to find.</summary>
    /// <param name="Washing">The area from which a finger takes the washing out.</param>
    private sealed record BodyParts(
        Transform Window, Transform Button, Transform Tray, Transform Timer, Transform Washing, Transform Lamp);
}
