namespace Content.Water;

/// <summary>Deep water, seen from the side: things float on it, fish cross it, and shells lie on its bed.</summary>
public static class Seas
{
    private const float BED_HIGH = 24; // pixels that shells lie apart in depth
    private const float GLIDES_FOR = 0.4f; // seconds from the finger to where a thing stays
    private const float BELOW_SIGHT = 100; // pixels
    private const float LOWEST_DIP = 60; // pixels above the bed
    private const float GOLDEN_CUT = 0.618f; // no two neighbours at one depth
    private const float SPREAD = 0.6f; // of the water's height

    private const string SURFACE = "Sea surface";
    private const float CHEST_DEEP = 36; // pixels from the hips up

    private static readonly Fitting _shadowless = Fitting.AtEachVisit<CastsNoShadow>(SURFACE, (water, _) => water.shadow = Toy.SHADOW);

    private static readonly Puff _spray =
        new("Spray", new(Icons.Droplet) { Count = 14, Size = 0.24f, Speed = 4, Gravity = 1, Seconds = 0.8f, Fan = 45 });

    private static readonly Asset<ColliderMaterial> _surface = new("Grounds/Sea", () => new ColliderMaterial
    {
        audioClips = Sounds.Ground.Water.Clips(),
        gameObjects = [_spray.Value.GameObject],
    });

    /// <summary>Adds it from its left to its right end.</summary>
    /// <param name="bed">Where shells lie.</param>
    /// <param name="fish">Where there is room for them, in pixels: x from and to, y from and to.</param>
    public static Sea AddSea(
        this Stage room, float left, float right, float waterline, float bed,
        (float Left, float Right, float Top, float Bottom) fish)
    {
        Piece sea = room.Stand("Sea", left, waterline);
        room.Ground.EndBetween(room.Local(left, 0).X, room.Local(right, 0).X);
        float width = right - left;
        float shallows = fish.Left - left;

        Holder shells = sea.AddWater("Sea bed", SeaLife.SeaBed, shallows, fish.Right - left, bed - waterline, BED_HIGH);
        shells.Snapping(Snap.InsideCollider, Snap.BaseInsideCollider).Watch(SeaLife.Shells).fishMovement.moveOnStart = false;

        float middle = (fish.Top + fish.Bottom) / 2 - waterline;
        Holder school = sea.AddWater("School", SeaLife.OpenWater, shallows, fish.Right - left, middle, fish.Bottom - fish.Top);
        Talloway15FishHandler fishes = school.Watch(SeaLife.Fishes);

        Surface surface = sea.AddSurface(width, waterline, bed);
        surface.GameObject.GetRequiredComponent<Talloway15ObjectFloatingOnCollider>().fishHandler = fishes;
        return new Sea(surface, fishes.fishMovement);
    }

    /// <summary>Adds water without fish, from its left to its right end: things and people float on it.</summary>
    public static Surface AddOpenWater(this Stage room, float left, float right, float waterline)
    {
        room.Ground.EndBetween(room.Local(left, 0).X, room.Local(right, 0).X);
        return room.Stand("Water", left, waterline).AddSurface(right - left, waterline, Board.HEIGHT + LOWEST_DIP);
    }

    // Its pivot is where the hips of swimmers are, its upper edge the surface.
    private static Surface AddSurface(this Piece sea, float width, float waterline, float bed)
    {
        Surface surface = sea.Shelf(0, width, CHEST_DEEP).MadeOf(_surface);
        surface.FindableAs(SURFACE).GameObject.Layer = LayerTable.FLOOR;
        surface.Landed.Washes(surface);
        float depth = Board.HEIGHT - waterline + BELOW_SIGHT;
        Rect water = Board.Box(width / 2, depth / 2 - CHEST_DEEP, width, depth);
        surface.Solid.Offset = water.Center;
        surface.Solid.Size = water.Size;

        Talloway15ObjectFloatingOnCollider floating = surface.Add<Talloway15ObjectFloatingOnCollider>();
        floating.animationCurve = AnimationCurve.Through((0, 0), (0.5f, 0.6f), (1, 0));
        floating.fallSpeed = 1.6f;
        floating.floatingSpeed = 0.08f;
        floating.fallYClamp = Board.Point(0, bed - LOWEST_DIP).Y;
        floating.characterInWaterSound = Sounds.Sea.Plunge;
        floating.itemInWaterSound = Sounds.Water.Splash;
        return surface;
    }

    /// <summary>Adds a box of water that takes what has the tag, and leaves it at its place there.</summary>
    private static Holder AddWater(this Piece sea, string name, SocketTag? tag, float left, float right, float middle, float height)
    {
        Piece point = sea.Thing(name, (left + right) / 2, middle);
        Holder water = new Holder(point, Board.Box(0, 0, right - left, height), tag).Capacity(SocketBase.UNLIMITED).WithoutPreview();
        water.Snapping(Snap.InsideCollider, Snap.InsideCollider);
        water.Socket.receiveData.snapDuration = GLIDES_FOR;
        water.Socket.receiveData.easeCurve = AnimationCurve.EaseInOut();
        return water;
    }

    /// <summary>Puts one each of these into the water, and others when those are gone. What of them is a fish swims.</summary>
    private static Talloway15FishHandler Watch(this Holder water, Asset<GameObject>[] templates)
    {
        BoxCollider2D area = (BoxCollider2D)water.Zone.zoneCollider;
        foreach ((int index, Asset<GameObject> template) in templates.Index())
        {
            GameObject first = Object.Clone(template.Value, water.Transform);
            first.Name = template.Value.Name;
            float share = (index + 0.5f) / templates.Length;
            float depth = (index * GOLDEN_CUT % 1) - 0.5f;
            first.Transform.LocalXY = area.Size * new Vector2(share - 0.5f, depth * SPREAD);
        }

        Talloway15FishMovement school = water.Add<Talloway15FishMovement>();
        school.fishesParent = water.Transform;
        school.waterCollider = area;
        school.speedInterval = new Vector2(1, 2);
        school.moveOnY = true;
        school.flipOnTap = true;

        Talloway15FishHandler handler = water.Add<Talloway15FishHandler>();
        handler.fishMovement = school;
        handler.waterTransform = water.Transform;
        handler.fishKeyTag = SeaLife.Fish.Value;
        handler.fishGameObjects = [.. templates.Select(template => template.Value)];
        return handler;
    }
}

/// <summary>What else a place does with its sea.</summary>
/// <param name="Surface">Holds whatever floats there from the first.</param>
/// <param name="School">The fish that can be caught.</param>
public sealed record Sea(Surface Surface, Talloway15FishMovement School);
