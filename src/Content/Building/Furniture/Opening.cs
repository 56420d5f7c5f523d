namespace Content;

/// <summary>
/// Adds the parts of furniture that a touch opens, shuts or switches: doors, drawers, curtains and lamps. Their pictures share the
/// furniture's pivot.
/// </summary>
public static class Opening
{
    private const float DRAWER_TRAVEL = 14; // pixels by which a drawer glides down while it opens
    private const float DRAWER_DEPTH = 12; // pixels of each thing in a drawer that the front of the drawer hides
    private const int IN_FRONT_OF_DRAWERS = 100; // a sorting order that lets the things in an open drawer cover the shut ones above
    private const float SWING_FRAME_SECONDS = 0.06f; // how long each picture of a swinging door is shown

    // Reversed, because the switch of curtains is on while they are shut.
    private static readonly DoorSounds _curtainSounds = DoorSounds.Curtain.Reversed;

    /// <summary>The tag of locks, which take keys: see <see cref="OpenedByKey"/>.</summary>
    internal static readonly Asset<SocketTag> Lock = SocketTagValues.DefineTag("LOCK");

    extension(Piece furniture)
    {
        /// <summary>Adds a door or a lid, which a touch opens and shuts.</summary>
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

        /// <summary>Adds a door that swings open picture by picture at a touch, or when a key is let go on it.</summary>
        /// <param name="frames">The pictures from shut to open.</param>
        public void AddSwingingDoor(params Picture[] frames)
        {
            Piece door = furniture.AddGroup("Door");
            Piece[] leaves = door.PutEach(frames);
            leaves[0].Unlocked().Does(door.SwingsThrough(leaves).Execute);
        }

        /// <summary>
        /// Makes a swinging door of parts that exist already, which are shown one after another. A touch on the first opens the door, and
        /// one on the last shuts it.
        /// </summary>
        /// <param name="leaves">The parts from shut to open.</param>
        /// <returns>The action that opens the door when it is executed, and shuts it when it is reverted.</returns>
        public ActionGameObjectAnimator SwingsThrough(params Piece[] leaves)
        {
            ActionGameObjectAnimator swing = furniture.AddPartAnimation(SWING_FRAME_SECONDS, leaves);

            // The parts between these two take no touches, since a door that swings can't turn back half way.
            Piece shut = leaves[0];
            Piece open = leaves[^1];
            shut.Pressed().Sounds(Sounds.Door.CupboardOpen).Does(swing.Execute);
            open.Pressed().Sounds(Sounds.Door.CupboardClose).Does(swing.Revert);
            return swing;
        }

        /// <summary>Adds a drawer that glides out at a touch.</summary>
        /// <param name="openBack">The part of the open drawer that is behind the things in it.</param>
        /// <param name="openFront">The front of the open drawer, which hides the feet of the things in it.</param>
        /// <param name="inside">Adds the things in the drawer.</param>
        /// <returns>A switch that is on while the drawer is open.</returns>
        public Switch AddDrawer(
            Picture closed, Picture openBack, Picture openFront, Action<Holder>? inside = null, bool isOpen = false,
            float x = 0, float y = 0)
        {
            // The open drawer is a group of its own, since it is drawn in front of other drawers, and the shut one isn't.
            Piece shutDrawer = furniture.AddGroup("Drawer", x, y);
            Piece shut = shutDrawer.Put(closed);
            Piece layerInFront = furniture.AddGroup("Drawer", x, y);
            Piece openDrawer = layerInFront.AddGroup("Open");
            layerInFront.GetOrAdd<SortingGroup>().SortingOrder += IN_FRONT_OF_DRAWERS;

            Piece tray = openDrawer.AddGroup("Tray").Layers(openBack);
            Holder bottom = tray.AddBottomBehind(openFront);
            inside?.Invoke(bottom);
            Piece front = tray.Put(openFront);

            Switch isOut = shutDrawer.AddSwitch(isOpen).FlippedBy(shut, front).Hides(shut).Shows(openDrawer);

            // The pictures show the drawer when it is all the way out. So its way begins above them. If the drawer is open from the
            // beginning, Moves puts it at the end of that way.
            tray.Transform.LocalXY = Board.Offset(0, -DRAWER_TRAVEL);
            isOut.Moves(tray, 0, DRAWER_TRAVEL).TurnedOn.Sounds(Sounds.Door.DrawerOpen);
            isOut.TurnedOff.Sounds(Sounds.Door.DrawerClose).Wobbles(shut);
            return isOut;
        }

        /// <summary>Adds the bottom of a drawer, on which things stand so that the drawer's front hides their feet.</summary>
        private Holder AddBottomBehind(Picture front)
        {
            Rect face = front.DrawnArea;
            float upperEdgeY = -Board.Pixels(face.Max.Y);
            return furniture.AddContainer(
                Board.Pixels(face.Center.X), upperEdgeY + DRAWER_DEPTH, Board.Pixels(face.Width), reachAbove: 34);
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
            Switch state = toggle.AddSwitch(isOn);
            toggle.Pressed().Flips(state).Sounds(sound ?? Sounds.Switch.Button).Wobbles();
            return state.Hides(offLook).Shows(onLook);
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
        /// A key is let go on this shut part. If a switch opens the part, call <see cref="OpenedByKey"/> on that switch instead.
        /// </summary>
        internal Moment Unlocked() => furniture.AddHoverZone("Lock", furniture.Outline, Lock).Snapping(Snap.None, Snap.None).Received;

        /// <summary>Adds the frame of a window, with glass that rings and sparkles at a tap.</summary>
        /// <returns>This piece.</returns>
        public Piece WithWindowFrame(Picture frame)
        {
            furniture.Put(frame).Tapped().Sounds(Sounds.Tap.Glass)
                .Puffs(Puff.Sparkles, 0, -Board.Pixels(frame.DrawnArea.Center.Y));
            return furniture;
        }

        /// <summary>Adds a pair of curtains that a finger pulls open and shut.</summary>
        /// <param name="open">The pictures of the open curtains.</param>
        /// <param name="drawn">The pictures of the drawn curtains.</param>
        /// <returns>A switch that is on while the curtains are drawn.</returns>
        public Switch AddCurtains(Picture[] open, Picture[] drawn, bool areDrawn = false)
        {
            Piece curtains = furniture.AddGroup("Curtains");
            Switch state = curtains.AddSwitch(areDrawn);
            Piece openCurtains = AddPair("Open", open);
            Piece drawnCurtains = AddPair("Drawn", drawn);
            return state.Opens(whileOff: openCurtains, whileOn: drawnCurtains, _curtainSounds);

            Piece AddPair(string name, Picture[] pictures)
            {
                Piece pair = curtains.AddGroup(name);
                foreach (Picture picture in pictures) state.PulledBy(pair.Put(picture));
                return pair;
            }
        }

        /// <summary>Adds drawn curtains to a window whose own picture shows them open.</summary>
        /// <param name="drawn">The picture of the drawn curtains.</param>
        /// <param name="aside">Distance of either open curtain from the window's middle, where a finger pulls it.</param>
        /// <param name="y">The upper end of the open curtains.</param>
        /// <returns>A switch that is on while the curtains are drawn.</returns>
        public Switch AddDrawnCurtains(Picture drawn, float aside, float y, float height)
        {
            Piece curtains = furniture.AddGroup("Curtains");
            Piece shut = curtains.Put(drawn).IgnoredByFingers();
            float middle = y + height / 2;
            return curtains.AddSwitch()
                .PulledBy(shut, curtains.AddTouchStrip(-aside, middle, height), curtains.AddTouchStrip(aside, middle, height))
                .Shows(shut).PlaysDoorSounds(_curtainSounds, whileOn: shut);
        }
    }

    extension(Switch state)
    {
        /// <summary>
        /// Lets a key turn the switch on. This is for something that opens, but has no room for things. A door with things behind it opens
        /// for whatever is let go on it, and needs no key.
        /// </summary>
        /// <param name="shut">The shut part, on which the key is let go.</param>
        public Switch OpenedByKey(Piece shut)
        {
            shut.Unlocked().TurnsOn(state);
            return state;
        }

        /// <summary>Shows one part while the switch is off, and another while it is on. Each change sounds and wobbles.</summary>
        /// <param name="whileOff">Mostly the shut part.</param>
        /// <param name="whileOn">Mostly the open part.</param>
        public Switch Opens(Piece whileOff, Piece whileOn, DoorSounds sounds) =>
            state.Hides(whileOff).Shows(whileOn)
                .PlaysDoorSounds(sounds, whileOff, whileOn); // last, since a part has to be shown before it can wobble

        /// <summary>
        /// Plays a sound at each change, and wobbles the part that is shown then. By default, the switch's owner wobbles.
        /// </summary>
        public Switch PlaysDoorSounds(DoorSounds sounds, Piece? whileOff = null, Piece? whileOn = null)
        {
            state.TurnedOn.Sounds(sounds.Open).Wobbles(whileOn);
            state.TurnedOff.Sounds(sounds.Close).Wobbles(whileOff);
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
