namespace Content;

/// <summary>
/// Adds the parts of furniture that a touch opens, shuts or switches: doors, drawers, curtains and lamps. Their pictures share the
/// furniture's pivot.
/// </summary>
public static class Opening
{
    private const float DRAWER_WAY = 14; // pixels that an open drawer glides down
    private const float DRAWER_DEPTH = 12; // pixels of a thing in there that the drawer's front hides
    private const int IN_FRONT_OF_DRAWERS = 100; // a sorting order that lets the things in an open drawer cover the shut ones above
    private const float SECONDS_A_FRAME = 0.06f; // of a door that swings

    /// <summary>The tag of locks, which take keys: see <see cref="OpenedByKey"/>.</summary>
    internal static readonly Asset<SocketTag> Lock = SocketTagValues.DefineTag("LOCK");

    extension(Piece furniture)
    {
        /// <summary>Adds a door or a lid.</summary>
        /// <param name="inside">Adds what is behind the door, which is shown only while it is open.</param>
        /// <returns>A switch that is on while the door is open.</returns>
        public Switch AddDoor(
            Picture closed, Picture open, Action<Piece>? inside = null, bool isOpen = false, DoorSounds? sounds = null)
        {
            Piece door = furniture.AddGroup("Door");
            Piece behind = door.AddGroup("Inside");
            inside?.Invoke(behind);
            Piece shutDoor = door.Put(closed);
            Piece openDoor = door.Put(open);
            Switch opened = door.AddSwitch(isOpen).FlippedBy(shutDoor, openDoor);
            return opened.Opens(shutDoor, openDoor, sounds ?? DoorSounds.Cupboard).Shows(behind);
        }

        /// <summary>Adds a door that is seen to swing, picture by picture. What is behind it is always there.</summary>
        /// <param name="frames">The pictures from shut to open.</param>
        public void AddSwingingDoor(params Picture[] frames)
        {
            Piece door = furniture.AddGroup("Door");
            Piece[] leaves = door.PutEach(frames);
            leaves[0].Unlocked().Does(door.SwingsThrough(leaves).Execute);
        }

        /// <summary>
        /// Makes a door of parts that are there already: they are shown one after another as it swings. Each may have a touch area of its
        /// own.
        /// </summary>
        /// <param name="leaves">The parts from shut to open.</param>
        /// <returns>The action that opens the door when it is executed, and shuts it when it is reverted.</returns>
        public ActionGameObjectAnimator SwingsThrough(params Piece[] leaves)
        {
            ActionGameObjectAnimator swing = furniture.AddFrameAnimation(SECONDS_A_FRAME, leaves);

            // The parts between them take no touches, since a door that swings can't turn back half way.
            Piece shut = leaves[0];
            Piece open = leaves[^1];
            shut.Pressed().Sounds(Sounds.Door.CupboardOpen).Does(swing.Execute);
            open.Pressed().Sounds(Sounds.Door.CupboardClose).Does(swing.Revert);
            return swing;
        }

        /// <summary>Adds a drawer that glides out.</summary>
        /// <param name="openBack">The open drawer, behind the things in it.</param>
        /// <param name="openFront">The front of the open drawer, which hides the feet of the things in it.</param>
        /// <param name="inside">Adds the things in the drawer.</param>
        /// <returns>A switch that is on while the drawer is open.</returns>
        public Switch AddDrawer(
            Picture closed, Picture openBack, Picture openFront, Action<Holder>? inside = null, bool isOpen = false,
            float x = 0, float y = 0)
        {
            Piece shutDrawer = furniture.AddGroup("Drawer", x, y);
            Piece shut = shutDrawer.Put(closed);
            Piece openDrawer = furniture.AddGroup("Drawer", x, y);
            Piece open = openDrawer.AddGroup("Open");
            openDrawer.GetOrAdd<SortingGroup>().SortingOrder += IN_FRONT_OF_DRAWERS;
            Piece tray = open.AddGroup("Tray").Layers(openBack);

            Rect face = openFront.DrawnArea;
            Holder bottom = tray.AddContainer(
                Board.Pixels(face.Center.X), DRAWER_DEPTH - Board.Pixels(face.Max.Y), Board.Pixels(face.Width), reachAbove: 34);
            inside?.Invoke(bottom);
            Piece front = tray.Put(openFront);

            Switch opened = shutDrawer.AddSwitch(isOpen).FlippedBy(shut, front).Hides(shut).Shows(open);
            tray.Transform.LocalXY = Board.Offset(0, -DRAWER_WAY);
            opened.Moves(tray, 0, DRAWER_WAY).TurnedOn.Sounds(Sounds.Door.DrawerOpen);
            opened.TurnedOff.Sounds(Sounds.Door.DrawerClose).Wobbles(shut);
            return opened;
        }

        /// <summary>Adds something that a touch changes from one picture to another and back, with a sound and a wobble.</summary>
        /// <param name="glows">Whether the second picture keeps its colours in the dark.</param>
        /// <returns>A switch that is on while the second picture is shown.</returns>
        public Switch AddToggle(
            Picture off, Picture on, float x = 0, float y = 0, bool isOn = false, SoundAsset? sound = null, bool glows = false)
        {
            Piece toggle = furniture.AddGroup(off.Value.Name, x, y);
            Piece offLook = toggle.Put(off);
            Piece onLook = toggle.Put(on);
            if (glows) onLook.Glowing();
            Switch switched = toggle.AddSwitch(isOn);
            toggle.Pressed().Flips(switched).Sounds(sound ?? Sounds.Switch.Button).Wobbles();
            return switched.Hides(offLook).Shows(onLook);
        }

        /// <summary>Adds a lamp that a touch turns on and off.</summary>
        /// <param name="lightX">The x of the middle of its light.</param>
        /// <param name="lightY">The y of the middle of its light.</param>
        /// <param name="lightSize">The size of its light: 1 for that of a floor lamp.</param>
        public Switch AddLamp(Picture off, Picture on, float lightX, float lightY, bool isOn = false, float lightSize = 1)
        {
            Piece light = furniture.AddLight(lightX, lightY, lightSize);
            return furniture.AddToggle(off, on, isOn: isOn, sound: Sounds.Switch.Lamp, glows: true).Shows(light);
        }

        /// <summary>
        /// A key is let go on this shut part. Something with a <see cref="Switch"/> can be made <see cref="OpenedByKey"/> instead.
        /// </summary>
        internal Moment Unlocked() => furniture.AddHoverZone("Lock", furniture.Outline, Lock).Snapping(Snap.None, Snap.None).Received;

        /// <summary>Adds the frame of a window. Its glass rings and glints at a tap.</summary>
        public Piece WithWindowFrame(Picture frame)
        {
            furniture.Put(frame).Tapped().Sounds(Sounds.Tap.Glass)
                .Puffs(Puff.Sparkles, 0, -Board.Pixels(frame.DrawnArea.Center.Y));
            return furniture;
        }

        /// <summary>Adds curtains that a finger draws and opens.</summary>
        /// <param name="open">The pictures of the open curtains.</param>
        /// <param name="drawn">The pictures of the drawn curtains.</param>
        /// <returns>A switch that is on while the curtains are drawn.</returns>
        public Switch AddCurtains(Picture[] open, Picture[] drawn, bool areDrawn = false)
        {
            Piece curtains = furniture.AddGroup("Curtains");
            Switch areShut = curtains.AddSwitch(areDrawn);
            Piece openCurtains = AddPair("Open", open);
            Piece drawnCurtains = AddPair("Drawn", drawn);
            return areShut.Opens(openCurtains, drawnCurtains, DoorSounds.Curtain.Reversed);

            Piece AddPair(string name, Picture[] pictures)
            {
                Piece pair = curtains.AddGroup(name);
                foreach (Picture picture in pictures) areShut.PulledBy(pair.Put(picture));
                return pair;
            }
        }

        /// <summary>Adds curtains to a window whose own picture shows them open.</summary>
        /// <param name="drawn">The drawn curtains.</param>
        /// <param name="aside">Distance of either open curtain from the window's middle.</param>
        /// <param name="y">The upper end of the open curtains.</param>
        /// <returns>A switch that is on while the curtains are drawn.</returns>
        public Switch AddCurtains(Picture drawn, float aside, float y, float height)
        {
            Piece curtains = furniture.AddGroup("Curtains");
            Piece shut = curtains.Put(drawn).IgnoredByFingers();
            float middle = y + height / 2;
            return curtains.AddSwitch()
                .PulledBy(shut, curtains.AddTouchStrip(-aside, middle, height), curtains.AddTouchStrip(aside, middle, height))
                .Shows(shut).PlaysDoorSounds(DoorSounds.Curtain.Reversed, open: shut);
        }
    }

    extension(Switch state)
    {
        /// <summary>
        /// Lets a key open something that has no room for things behind it. A door, a drawer or a bag with room opens for everything that
        /// is let go on it, and so needs no lock.
        /// </summary>
        /// <param name="shut">The shut part, on which the key is let go.</param>
        public Switch OpenedByKey(Piece shut)
        {
            shut.Unlocked().TurnsOn(state);
            return state;
        }

        /// <summary>Shows the open part in place of the shut one while the switch is on. Each change sounds and wobbles.</summary>
        public Switch Opens(Piece shut, Piece open, DoorSounds sounds) =>
            state.Hides(shut).Shows(open).PlaysDoorSounds(sounds, shut, open); // last, since a part has to be shown before it can wobble

        /// <summary>Makes each change sound, and wobble the part that is shown then. By default, the switch's owner wobbles.</summary>
        public Switch PlaysDoorSounds(DoorSounds sounds, Piece? shut = null, Piece? open = null)
        {
            state.TurnedOn.Sounds(sounds.Open).Wobbles(open);
            state.TurnedOff.Sounds(sounds.Close).Wobbles(shut);
            return state;
        }

        /// <summary>
        /// Shuts each of two drawers when the other opens. Otherwise, the upper one would hide what lies in the lower one.
        /// </summary>
        public void NeverOpenTogetherWith(Switch other)
        {
            state.TurnedOn.Does(other.AddIdempotentAction().Revert);
            other.TurnedOn.Does(state.AddIdempotentAction().Revert);
        }
    }
}
