namespace Content;

/// <summary>The parts of furniture that a touch opens, closes and switches. Their pictures share the furniture's pivot.</summary>
public static class Opening
{
    // Pixels; one sees most of what lies in it.
    private const float DRAWER_WAY = 14;
    private const float DRAWER_DEPTH = 12;
    private const int OUT_OF_ITS_CHEST = 100; // what stands in an open drawer is before the shut ones above
    private const float SWING_FRAME = 0.06f; // seconds

    /// <summary>Of what is shut: see <see cref="Locked"/>.</summary>
    internal static readonly Asset<SocketTag> Lock = SocketTagValues.DefineTag("LOCK");

    extension(Piece furniture)
    {
        /// <summary>Adds a door or a lid, and what is behind it. That is only there while it is open.</summary>
        public Switch Door(
            Picture closed, Picture open, Action<Piece>? inside = null, bool isOpen = false, DoorSounds? sounds = null)
        {
            Piece door = furniture.Thing("Door");
            Piece within = door.Thing("Inside");
            inside?.Invoke(within);
            Piece shut = door.Put(closed);
            Piece ajar = door.Put(open);
            return door.Switch(isOpen).FlippedBy(shut, ajar).Opens(shut, ajar, sounds ?? DoorSounds.Cupboard).Shows(within);
        }

        /// <summary>Adds a door that opens and shuts picture by picture, over what stays where it is.</summary>
        /// <param name="frames">From shut to open.</param>
        public void SwingingDoor(params Picture[] frames)
        {
            Piece door = furniture.Thing("Door");
            Piece[] leaves = door.PutEach(frames);
            leaves[0].Unlocked().Does(door.SwingsThrough(leaves).Execute);
        }

        /// <summary>The same with parts that are there already, and may have a touch area of their own.</summary>
        /// <returns>What opens it.</returns>
        public ActionGameObjectAnimator SwingsThrough(params Piece[] leaves)
        {
            ActionGameObjectAnimator swing = furniture.Film(SWING_FRAME, leaves);

            // Only at rest does it take a finger: a run cannot be turned round.
            leaves[0].Pressed().Sounds(Sounds.Door.CupboardOpen).Does(swing.Execute);
            leaves[^1].Pressed().Sounds(Sounds.Door.CupboardClose).Does(swing.Revert);
            return swing;
        }

        /// <summary>Adds a drawer that glides out, with the toys that lie in it.</summary>
        public Switch Drawer(
            Picture closed, Picture openBack, Picture openFront, Action<Holder>? inside = null, bool isOpen = false,
            float x = 0, float y = 0)
        {
            Piece drawer = furniture.Thing("Drawer", x, y);
            Piece shut = drawer.Put(closed);
            Piece drawn = furniture.Thing("Drawer", x, y);
            Piece pulled = drawn.Thing("Open");
            drawn.Own<SortingGroup>().SortingOrder += OUT_OF_ITS_CHEST;
            Piece tray = pulled.Thing("Tray").Layers(openBack);

            Rect face = openFront.DrawnArea;
            Holder bottom = tray.Container(
                Board.Pixels(face.Center.X), DRAWER_DEPTH - Board.Pixels(face.Max.Y), Board.Pixels(face.Width), reach: 34);
            inside?.Invoke(bottom);
            Piece front = tray.Put(openFront);

            Switch opened = drawer.Switch(isOpen).FlippedBy(shut, front).Hides(shut).Shows(pulled);
            tray.Transform.LocalXY = Board.Offset(0, -DRAWER_WAY);
            opened.Moves(tray, 0, DRAWER_WAY).TurnedOn.Sounds(Sounds.Door.DrawerOpen);
            opened.TurnedOff.Sounds(Sounds.Door.DrawerClose).Wobbles(shut);
            return opened;
        }

        /// <summary>
        /// Adds something that a touch changes from one picture to the other and back, with a sound and a bounce.
        /// </summary>
        /// <param name="glows">Its second picture keeps its colours in the dark.</param>
        public Switch Toggle(
            Picture off, Picture on, float x = 0, float y = 0, bool isOn = false, SoundAsset? sound = null, bool glows = false)
        {
            Piece toggle = furniture.Thing(off.Value.Name, x, y);
            Piece offLook = toggle.Put(off);
            Piece onLook = toggle.Put(on);
            if (glows) onLook.Glowing();
            Switch switched = toggle.Switch(isOn);
            toggle.Pressed().Flips(switched).Sounds(sound ?? Sounds.Switch.Button).Wobbles();
            return switched.Hides(offLook).Shows(onLook);
        }

        /// <summary>Adds a lamp that a touch switches; its light is that far from its pivot.</summary>
        public Switch Lamp(Picture off, Picture on, float lightX, float lightY, bool isOn = false, float glow = 1)
        {
            Piece light = furniture.Light(lightX, lightY, glow);
            return furniture.Toggle(off, on, isOn: isOn, sound: Sounds.Switch.Lamp, glows: true).Shows(light);
        }

        /// <summary>A key has been let go on this shut part. For a <see cref="Switch"/>, say that it is <see cref="Locked"/>.</summary>
        internal Moment Unlocked() => furniture.Feeler("Lock", furniture.Outline, Lock).Snapping(Snap.None, Snap.None).Received;

        /// <summary>Adds the frame of a window, whose glass rings and glints at a tap.</summary>
        public Piece Pane(Picture frame)
        {
            furniture.Put(frame).Tapped().Sounds(Sounds.Tap.Glass)
                .Puffs(Puff.Sparkles, 0, -Board.Pixels(frame.DrawnArea.Center.Y));
            return furniture;
        }

        /// <summary>Adds curtains that a touch draws, which is "on".</summary>
        public Switch Curtains(Picture[] open, Picture[] drawn, bool areDrawn = false)
        {
            Piece curtains = furniture.Thing("Curtains");
            Switch closing = curtains.Switch(areDrawn);
            Piece parted = Hang("Open", open);
            Piece shut = Hang("Drawn", drawn);
            return closing.Opens(parted, shut, DoorSounds.Curtain.Reversed);

            Piece Hang(string name, Picture[] pictures)
            {
                Piece cloth = curtains.Thing(name);
                foreach (Picture picture in pictures) closing.PulledBy(cloth.Put(picture));
                return cloth;
            }
        }

        /// <summary>
        /// The same where another picture shows them open: gathered so far from the middle on either side, from that y down.
        /// </summary>
        public Switch Curtains(Picture drawn, float aside, float y, float height)
        {
            Piece curtains = furniture.Thing("Curtains");
            Piece shut = curtains.Put(drawn).Unmeasured();
            float middle = y + height / 2;
            return curtains.Switch()
                .PulledBy(shut, curtains.Edge(-aside, middle, height), curtains.Edge(aside, middle, height))
                .Shows(shut).Clatters(DoorSounds.Curtain.Reversed, open: shut);
        }
    }

    extension(Switch state)
    {
        /// <summary>
        /// A key that is let go on that shut part opens it, as a touch does. Where there is room behind it, it opens for all that is let go
        /// there, and needs no lock.
        /// </summary>
        public Switch Locked(Piece shut)
        {
            shut.Unlocked().TurnsOn(state);
            return state;
        }

        /// <summary>One part takes the other's place, with a sound and a wobble.</summary>
        public Switch Opens(Piece shut, Piece open, DoorSounds sounds) =>
            state.Hides(shut).Shows(open).Clatters(sounds, shut, open); // in this order: what was never shown cannot wobble

        /// <summary>Each change sounds, and wobbles the part for that state, or else the owner.</summary>
        public Switch Clatters(DoorSounds sounds, Piece? shut = null, Piece? open = null)
        {
            state.TurnedOn.Sounds(sounds.Open).Wobbles(open);
            state.TurnedOff.Sounds(sounds.Close).Wobbles(shut);
            return state;
        }

        /// <summary>Either shuts when the other opens: an open drawer would hide what lies in the one below it.</summary>
        public void TakesTurnsWith(Switch other)
        {
            state.TurnedOn.Does(other.OnlyChanges().Revert);
            other.TurnedOn.Does(state.OnlyChanges().Revert);
        }
    }
}
