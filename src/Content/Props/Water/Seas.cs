namespace Content.Water;

/// <summary>Adds deep water, seen from the side. Things and people float on it, fish swim in it, and shells lie on its bed.</summary>
public static class Seas
{
    private const string SURFACE = "Sea surface"; // the name by which the surface is found at each visit

    private const float SURFACE_ABOVE_HIPS = 36; // pixels, for people who swim
    private const float WATER_BELOW_VIEW = 100; // pixels that the water reaches down below the place
    private const float LOWEST_DIP_ABOVE_BED = 60; // pixels
    private const float BED_HEIGHT = 24; // pixels: some shells lie further back than others
    private const float GLIDE_SECONDS = 0.4f; // from the finger to where a thing stays in the water

    // At first, fish and shells are scattered over this share of the water's height.
    private const float SCATTERING_HEIGHT = 0.6f;

    // Each of them is higher than its left neighbour by this share of that height. What would be above the top is counted from the bottom
    // instead. This number is the golden ratio without its 1, with which no two of them ever get the same height.
    private const float GOLDEN_SHARE = 0.618f;

    // Hides the shadows of things that float, at each visit. Nothing reads this field, since Fitting finds it by itself.
    private static readonly Fitting _shadowless = Fitting.AtEachVisit<CastsNoShadow>(SURFACE, (water, _) => water.shadow = Toy.SHADOW);

    // Where something falls into the sea.
    private static readonly Puff _spray =
        new("Spray", new(Icons.Droplet) { Count = 14, Size = 0.24f, Speed = 4, Gravity = 1, Seconds = 0.8f, SpreadDegrees = 45 });

    private static readonly Asset<ColliderMaterial> _seaMaterial = new("Grounds/Sea", () => new ColliderMaterial
    {
        audioClips = Sounds.Ground.Water.Clips(),
        gameObjects = [_spray.Value.GameObject],
    });

    /// <summary>Adds a sea with fish and shells. All measures are positions in the place, in pixels.</summary>
    /// <param name="waterline">The y of the surface.</param>
    /// <param name="bed">The y of the sea bed, on which shells lie.</param>
    /// <param name="fish">The area in which fish swim. Shells lie between its left and right end.</param>
    public static Sea AddSea(
        this Stage room, float left, float right, float waterline, float bed,
        (float Left, float Right, float Top, float Bottom) fish)
    {
        Piece sea = room.AddFurniture("Sea", left, waterline);
        room.LeaveGapInFloor(left, right);

        // From here on, positions are pixels from the left end of the waterline.
        float firstX = fish.Left - left;
        float lastX = fish.Right - left;

        Holder shells = sea.AddWater("Sea bed", SeaLife.SeaBed, firstX, lastX, bed - waterline, BED_HEIGHT);
        shells.Snapping(Snap.InsideCollider, Snap.BaseInsideCollider);
        shells.Populate(SeaLife.Shells, swims: false);

        float middleY = (fish.Top + fish.Bottom) / 2 - waterline;
        Holder openWater = sea.AddWater("School", SeaLife.OpenWater, firstX, lastX, middleY, fish.Bottom - fish.Top);
        Talloway15FishHandler fishes = openWater.Populate(SeaLife.Fishes, swims: true);

        Surface surface = sea.AddSurface(right - left, waterline, lowestDipY: bed - LOWEST_DIP_ABOVE_BED);
        surface.GameObject.GetRequiredComponent<Talloway15ObjectFloatingOnCollider>().fishHandler = fishes;
        return new Sea(surface, fishes.fishMovement);
    }

    /// <summary>Adds water on which things and people float, without fish and shells.</summary>
    public static Surface AddOpenWater(this Stage room, float left, float right, float waterline)
    {
        room.LeaveGapInFloor(left, right);
        return room.AddFurniture("Water", left, waterline).AddSurface(right - left, waterline, lowestDipY: Board.HEIGHT);
    }

    private static void LeaveGapInFloor(this Stage room, float left, float right) =>
        room.Ground.LeaveGapToLowerEdge(room.ToLocalUnits(left, 0).X, room.ToLocalUnits(right, 0).X);

    /// <summary>
    /// Adds the surface, on which things float. Its pivot is at the height of the hips of people who swim, and the upper edge of its
    /// collider is the waterline.
    /// </summary>
    /// <param name="waterline">The y of the waterline in the place, in pixels.</param>
    /// <param name="lowestDipY">The y down to which things dip that fall in, also in the place.</param>
    private static Surface AddSurface(this Piece sea, float width, float waterline, float lowestDipY)
    {
        Surface surface = sea.AddShelf(left: 0, width, SURFACE_ABOVE_HIPS).MadeOf(_seaMaterial);
        surface.FindableAs(SURFACE).GameObject.Layer = LayerTable.FLOOR;
        surface.Landed.Washes(surface);

        // The water reaches from the waterline down to below the view.
        float depth = Board.HEIGHT - waterline + WATER_BELOW_VIEW;
        float middleY = depth / 2 - SURFACE_ABOVE_HIPS; // from the pivot, which is below the waterline
        Rect water = Board.Box(width / 2, middleY, width, depth);
        surface.Solid.Offset = water.Center;
        surface.Solid.Size = water.Size;

        Talloway15ObjectFloatingOnCollider floating = surface.Add<Talloway15ObjectFloatingOnCollider>();
        floating.animationCurve = AnimationCurve.Through((0, 0), (0.5f, 0.6f), (1, 0)); // down a little, and up again
        floating.fallSpeed = 1.6f; // units a second
        floating.floatingSpeed = 0.08f; // units a second
        floating.fallYClamp = Board.Point(0, lowestDipY).Y;
        floating.characterInWaterSound = Sounds.Sea.Plunge;
        floating.itemInWaterSound = Sounds.Water.Splash;
        return surface;
    }

    /// <summary>Adds a box of water. It takes things with a tag, which stay where they are let go in it.</summary>
    /// <param name="middleY">The y of the middle of the box.</param>
    private static Holder AddWater(this Piece sea, string name, SocketTag? tag, float left, float right, float middleY, float height)
    {
        Piece point = sea.AddGroup(name, (left + right) / 2, middleY);
        Holder water = new Holder(point, Board.Box(0, 0, right - left, height), tag).Capacity(SocketBase.UNLIMITED).WithoutPreview();
        water.Snapping(Snap.InsideCollider, Snap.InsideCollider);
        water.Socket.receiveData.snapDuration = GLIDE_SECONDS;
        water.Socket.receiveData.easeCurve = AnimationCurve.EaseInOut();
        return water;
    }

    /// <summary>
    /// Puts one animal of each kind into some water. Whenever all of a kind were carried away, another one comes. Shells need the school
    /// for this as well, although none joins it: only what has the tag of fish swims.
    /// </summary>
    /// <param name="swims">Whether the animals swim about, as fish do. If not, they lie still.</param>
    private static Talloway15FishHandler Populate(this Holder water, Asset<GameObject>[] templates, bool swims)
    {
        BoxCollider2D area = (BoxCollider2D)water.Zone.zoneCollider;
        Scatter(templates, water.Transform, area.Size);

        Talloway15FishMovement school = water.Add<Talloway15FishMovement>();
        school.fishesParent = water.Transform;
        school.waterCollider = area;
        school.speedInterval = new Vector2(1, 2); // units a second
        school.moveOnStart = swims;
        school.moveOnY = true;
        school.flipOnTap = true;

        Talloway15FishHandler handler = water.Add<Talloway15FishHandler>();
        handler.fishMovement = school;
        handler.waterTransform = water.Transform;
        handler.fishKeyTag = SeaLife.Fish.Value;
        handler.fishGameObjects = [.. templates.Select(template => template.Value)];
        return handler;
    }

    /// <summary>Puts a copy of each template into some water, from left to right.</summary>
    private static void Scatter(Asset<GameObject>[] templates, Transform water, Vector2 size)
    {
        foreach ((int index, Asset<GameObject> template) in templates.Index())
        {
            GameObject copy = Object.Clone(template.Value, water);
            copy.Name = template.Value.Name;

            // Both are shares of the water's size, from its middle.
            float x = (index + 0.5f) / templates.Length - 0.5f;
            float y = (index * GOLDEN_SHARE % 1) - 0.5f;
            copy.Transform.LocalXY = size * new Vector2(x, y * SCATTERING_HEIGHT);
        }
    }
}

/// <summary>The parts of a sea to which a place adds things.</summary>
/// <param name="Surface">Takes the things and people that float at first.</param>
/// <param name="School">The fish that can be caught.</param>
public sealed record Sea(Surface Surface, Talloway15FishMovement School);
