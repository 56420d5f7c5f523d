using static Content.Pictures.ShipCabin;

namespace Content.Pirates;

/// <summary>A barrel with a magic fish, which swims through the air and turns into a diamond.</summary>
public static class FishBarrels
{
    private const string BARREL = "Fish barrel";
    private const string TOUCH = "Fish barrel/Touch";
    private const string WATER = "Fish barrel/Water";
    private const string FISH = "Barrel fish";
    private const string SKIN = "Skin";
    private const float MOUTH = -150; // pixels from its foot
    private const float JUMPS_UP = 1.5f; // units
    private const float SWIMS_ASIDE = 260; // pixels
    private const float SWIMS_FROM = -520; // pixels
    private const float SWIMS_TO = -260; // pixels
    private const float FINGERS_WIDTH = 2.6f; // so large is the area to touch: the fish is small and quick

    private static readonly Asset<SocketTag> _fish = SocketTagValues.DefineTag("BARREL_FISH");

    private static readonly Puff _bits = new("Diamond bits", new(DiamondBit, DiamondGlint)
    {
        Count = 12,
        Size = 0.2f,
        Speed = 3,
        Gravity = 0.7f,
        Seconds = 0.9f,
        Fan = 80,
        Spin = 200,
    });

    private static readonly Puff _drops =
        new("Fish drops", new(Drop) { Count = 1, Size = 0.2f, Speed = 0.2f, Gravity = 0.6f, Seconds = 0.7f });

    private static readonly Fitting _magic = new(BARREL, props =>
    {
        Socket water = props.Find<Socket>(WATER);
        Transform fish = FishIn(water) ?? MoveIn(water);
        ParticleSystemEntity[] puffs = [.. fish.GetComponentsBelow<ParticleSystemEntity>(includeInactive: true)];
        Drip(props.Find<SmoothTransformMovement>(BARREL), fish.GetComponent<DraggableSocketHandler>()!, puffs[2]);

        Clickable skin = fish.Children.First(part => part.Name == SKIN).GetComponent<Clickable>()!;
        SpriteRenderer look = fish.GetComponentBelow<SpriteRenderer>(includeInactive: true)!;
        skin.onPointerTap += _ => look.Sprite = BarrelFishPuffed;

        props.Add<CorvelleFirstBarrelWithFish>(BARREL, barrel =>
        {
            barrel.fish = fish;
            barrel.fishSocket = water;
            barrel.yEndPos = JUMPS_UP;
            barrel.barrelClickable = props.Find<Clickable>(TOUCH);
            barrel.fishClickable = skin;
            barrel.fishSprite = BarrelFish;
            barrel.diamondSprite = Diamond;
            barrel.fishParticleEntity = puffs[0];
            barrel.dimanondParticleEntity = puffs[1];
            barrel.fishComesOutSound = Sounds.Water.Splash;
            barrel.fishInflatesSound = Sounds.Toy.Inflate;
            barrel.fishTransformsToDiamondSound = Sounds.Magic.Surprise;
            barrel.diamondBrakesSound = Sounds.Cabin.DiamondBreaks;
        });
    });

    public static void AddFishBarrel(this Stage room, float x, float y)
    {
        Piece barrel = room.Stand(BARREL, x, y, shadow: 90).Marked(BARREL).Layers(FishBarrelBack);
        Holder water = new Holder(barrel.Thing("Water", 0, MOUTH), Board.Box(0, -20, 130, 110), _fish).WithoutPreview();
        water.Given.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);
        Toy fish = water.Take(NewFish());
        water.Marked(WATER);

        barrel.AddMouth(0, MOUTH - 20, width: 130, height: 110).WithoutPreview();

        // In the layer into which the fish sinks back, and before it there.
        Piece front = barrel.Thing("Front").Layers(FishBarrelFront);
        front.GetOrAdd<SortingGroup>().SetInteractiveSortingLayer();
        front.Answers(Sounds.Tap.Wood);
        Piece touch = barrel.Thing("Touch").Marked(TOUCH).TouchArea(0, -90, 164, 180).KeepsTheFinger();
        touch.GetOrAdd<SortingGroup>().SetInteractiveSortingLayer();
        touch.Pressed().Wobbles(front).Puffs(Puff.Drops, 0, MOUTH).CountsAsTap();

        SmoothTransformMovement tour = barrel.Add<SmoothTransformMovement>();
        tour.transformToMove = fish.Transform;
        Vector2 from = barrel.Transform.ToWorld(barrel.Local(-SWIMS_ASIDE, SWIMS_TO));
        Vector2 to = barrel.Transform.ToWorld(barrel.Local(SWIMS_ASIDE, SWIMS_FROM));
        tour.xPosRange = new Vector2(from.X, to.X);
        tour.yPosRange = new Vector2(from.Y, to.Y);
        tour.useFlipping = true;
        tour.durationMultiplier = 1;
    }

    private static Transform? FishIn(Socket water) => water.GetComponentBelow<Draggable>(includeInactive: true)?.Transform;

    // The last one was lost as a diamond, with whoever held it.
    private static Transform MoveIn(Socket water)
    {
        Transform fish = NewFish().Transform;
        fish.SetParent(water.Transform, keepWorld: false);
        return fish;
    }

    // It drips as it swims, until it sinks back or turns into the diamond.
    private static void Drip(SmoothTransformMovement tour, DraggableSocketHandler fish, ParticleSystemEntity drops)
    {
        GameObject shadow = ShadowOf(fish.Transform);
        tour.OnMovementStarted += drops.Play;
        tour.OnMovementEnded += drops.Stop;
        fish.onRemovedFromSocket += _ => drops.Stop();
        fish.onReceivedBySocket += _ =>
        {
            drops.Stop();
            shadow.IsActiveSelf = false;
        };
    }

    private static GameObject ShadowOf(Transform toy) => toy.Children.First(part => part.Name == Toy.SHADOW).GameObject;

    // Laid out as the diamond, which is what a child can carry.
    private static Toy NewFish()
    {
        Toy fish = Toy.Loose(Diamond, Stuff.Glass).Named(FISH).Tagged(_fish).Says(Sounds.Magic.Sparkle).Shadowless()
            .Untagged(SocketTagValues.CONTAINER_BAG, SocketTagValues.SANITARY_TRASHCAN);
        fish.FirstPicture.Renderer.Sprite = BarrelFish;
        fish.Tapped.Hides(Piece.Wrap(ShadowOf(fish.Transform))); // it breaks

        Puff.Sparkles.AddTo(fish.Root.Thing("Puff"));
        _bits.AddTo(fish.Root.Thing("Bits"));
        _drops.StreamFrom(fish.Root.Thing("Drops"), perSecond: 3);
        fish.Root.Thing(SKIN).Scaled(FINGERS_WIDTH).TouchDisc(100).KeepsTheFinger().Pressed().CountsAsTap();
        return fish;
    }
}
