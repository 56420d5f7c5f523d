using static Content.Pictures.Kitchen;
using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;
using Snap = Framework.Core.Sockets.ReceiveData.SnapAxisMode;

namespace Content;

/// <summary>Plates and cups, and the racks, hooks, saucers and trays that take them.</summary>
internal static class Crockery
{
    public static readonly Asset<KeyTag> Plates = Tags.DefineKind("Plate"), Cups = Tags.DefineKind("Cup");
    public static readonly Asset<SocketTag> OnSaucer = SocketTagValues.DefineTag("SAUCER");

    private const float SLOT_EVERY = 28, HOOK_EVERY = 70;
    private const float HANGING_DEGREES = 64, HANGING_SCALE = 0.9f, STANDING_SCALE = 0.88f;

    private static readonly Asset<SocketTag> _onCupHook = SocketTagValues.DefineTag("CUP_HOOK");

    extension(ToyHolder holder)
    {
        /// <summary>Adds a plate, which stands on its edge in a rack.</summary>
        public Toy Plate(float x = 0, bool isDirty = false) => holder.Take(NewPlate(isDirty), x);

        /// <summary>Adds a cup, which hangs by its handle from a cup hook.</summary>
        public Toy Cup(Picture picture, float x = 0) => holder.Take(
            Toy.Loose(picture, Stuff.China).OfKind(Cups).Sipped().Tagged(OnSaucer).Tagged(new SocketHandlerTagData(_onCupHook)
                .With(Effect.Rotation, HANGING_DEGREES).With(Effect.Scale, HANGING_SCALE, HANGING_SCALE)),
            x);

        /// <summary>Adds a tray. What stands on it comes along, and is offered to a mouth that the tray is held at.</summary>
        public Toy Tray(float x, Action<Holder> load)
        {
            Toy tray = Vessel("Tray", Stuff.Plastic, TrayBack, TrayFront, bottom: -12, width: 170, fill: top =>
            {
                top.For(4).Add<Framework.Extensions.SocketEventTransmiter>();
                load(top);
            });
            tray.Handler.allowSnapPreview = false;
            return holder.Take(tray, x).Tagged(new SocketHandlerTagData(SocketTagValues.CHARACTER_MOUTH) { hoverOnly = true });
        }
    }

    extension(Piece furniture)
    {
        /// <summary>Adds a rack of seven slots. A plate let go anywhere on it takes the nearest free one.</summary>
        /// <param name="filled">The slots that have a plate, from 0.</param>
        public void PlateRack(float x, float y, params int[] filled)
        {
            Piece rack = furniture.Thing("Plate rack", x, y);
            rack.Put(PlateRackBack).Answers(Sounds.Tap.Rattle);

            Piece slots = rack.Thing("Slots");
            Zone anywhere = Holder.AddZone<ZoneSocketDistributor>(slots, Board.Box(0, -66, 220, 110));
            for (int i = 0; i < 7; i++)
            {
                var slot = new Holder(slots.Thing("Slot", (i - 3) * SLOT_EVERY + 9, -54), anywhere, SocketTagValues.KITCHEN_PLATE);
                slot.Sounding(Sounds.Handle.Stack);
                if (filled.Contains(i)) slot.Plate();
            }
            rack.Put(PlateRackFront);
        }

        /// <summary>Adds a rail with a hook for each of these cups.</summary>
        public void CupHooks(float x, float y, params Picture[] cups)
        {
            Piece rail = furniture.Thing("Cup hooks", x, y);
            rail.Put(CupHolderBack).Answers(Sounds.Bell.Jingle);
            foreach ((int index, Picture cup) in cups.Index())
            {
                Piece foot = rail.Thing("Hook", -86 + index * HOOK_EVERY, 47);
                new Holder(foot, Board.Box(-12, 0, HOOK_EVERY, 110), _onCupHook).Choosy().Sounding(Sounds.Handle.Hang).Cup(cup);
            }
            rail.Put(CupHolderFront);
        }

        /// <summary>Adds a saucer for one cup.</summary>
        public Holder Saucer(Picture picture, float x, float y)
        {
            Piece saucer = furniture.Thing(picture.Value.Name, x, y);
            saucer.Put(picture).Answers(Sounds.Tap.Glass);
            return new Holder(saucer.Thing("Spot", 0, -10), Board.Box(0, -30, 80, 110), OnSaucer)
                .Snapping(Snap.PivotToSocket, Snap.BaseToSocket).Choosy().Sounding(Sounds.Handle.Snap);
        }
    }

    /// <summary>A toy that carries others between its back and its front: a pot, a bowl. It fits into no other.</summary>
    /// <param name="bottom">The y at which they stand in it.</param>
    public static Toy Vessel(string name, Stuff stuff, Picture back, Picture front, float bottom, float width, Action<Holder> fill) =>
        new Toy(name, stuff, look =>
        {
            fill(look.Layers(back).Container(0, bottom, width));
            look.Put(front);
        }).Untagged(SocketTagValues.SHELF, SocketTagValues.CONTAINER_BAG, SocketTagValues.SANITARY_TRASHCAN);

    private static Toy NewPlate(bool isDirty) => Toy.Loose(PlateClean, Stuff.China).Named(isDirty ? "Dirty plate" : "Plate")
        .OfKind(Plates).GetsDirty(PlateDirty, isDirty).Tagged(new SocketHandlerTagData(SocketTagValues.KITCHEN_PLATE)
            .With(Effect.Rotation, 90).With(Effect.Scale, STANDING_SCALE, STANDING_SCALE));
}
