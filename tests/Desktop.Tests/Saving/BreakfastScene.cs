using Content;

namespace Desktop.Tests;

/// <summary>
/// A breakfast table for tests of saving. It has components of all kinds that a save keeps, with unusual values. Nothing in it moves.
/// </summary>
internal static class BreakfastScene
{
    /// <summary>Builds the table, a pan on a hook, and a sign, and returns them in this order.</summary>
    public static GameObject[] Build()
    {
        SpriteRenderer table = Put(Pictures.Kitchen.Table, parent: null, -1, -2.8f);
        table.GameObject.AddComponent<SortingGroup>().SortingOrder = 5;
        table.GameObject.AddComponent<BoxCollider2D>().Size = new Vector2(3, 0.2f);
        AudioSource kettle = AddKettle(table.Transform);
        AddBowl(table.Transform);

        GameObject sign = AddSign();
        sign.AddComponent<ReferenceHolder>().held = kettle;
        return [table.GameObject, AddHangingPan(), sign];
    }

    private static SpriteRenderer Put(Sprite sprite, Transform? parent, float x, float y, int order = 0)
    {
        var picture = new GameObject(sprite.Name, parent) { Transform = { LocalXY = new(x, y) } }.AddComponent<SpriteRenderer>();
        picture.Sprite = sprite;
        picture.SortingOrder = order;
        return picture;
    }

    /// <summary>Adds a kettle with steam that is hidden, and returns its whistle.</summary>
    private static AudioSource AddKettle(Transform table)
    {
        SpriteRenderer kettle = Put(Pictures.FairyHouse.SnailTeapot, table, -0.9f, 1.25f, order: 2);
        kettle.FlipX = true;
        kettle.Color = Color.Hex(0xffd0d0);
        kettle.Transform.LocalAngle = 12;
        Put(Pictures.Common.Vapour1, kettle.Transform, 0, 0.8f).GameObject.IsActiveSelf = false;
        Put(Pictures.Common.Vapour2, kettle.Transform, 0.3f, 0.8f).IsEnabled = false;

        AudioSource whistle = kettle.GameObject.AddComponent<AudioSource>();
        whistle.PlayOnStart = false;
        whistle.Volume = 0.4f;
        whistle.Clip = Sounds.Drop.Wood;
        return whistle;
    }

    private static void AddBowl(Transform table)
    {
        SpriteRenderer bowl = Put(Pictures.Kitchen.FruitBowlBack, table, 0.6f, 1.1f);
        bowl.Transform.LocalScale = new Vector3(1.3f, 1.3f, 0);
        bowl.GameObject.AddComponent<SortingGroup>().SortingOrder = 3;
        Put(Pictures.Kitchen.FruitBowlFront, bowl.Transform, 0, 0, order: 2);
        Put(Pictures.Kitchen.Toast, bowl.Transform, 0.1f, 0.2f, order: 1);
    }

    /// <summary>Adds a pan that could swing on a rope, and returns the hook.</summary>
    private static GameObject AddHangingPan()
    {
        var hook = new GameObject("Hook") { Layer = LayerTable.FLOOR, Transform = { PositionXY = new(-2, 2.6f) } };
        Rigidbody2D nail = hook.AddComponent<Rigidbody2D>();
        nail.BodyType = BodyType2D.Kinematic;
        LineRenderer rope = hook.AddComponent<LineRenderer>();
        rope.SetPoints([Vector3.Zero, new(0, -1, 0)]);
        rope.UsesWorldSpace = false;
        rope.StartWidth = 0.04f;
        rope.EndWidth = 0.12f;
        rope.StartColor = Color.Hex(0x8a5a30);
        rope.EndColor = Color.Hex(0x8a5a30);

        GameObject pan = Put(Pictures.Kitchen.PanFront, hook.Transform, 0, -1).GameObject;
        pan.AddComponent<Rigidbody2D>().GravityScale = 0;
        pan.AddComponent<CircleCollider2D>().IsEnabled = false;
        HingeJoint2D hinge = pan.AddComponent<HingeJoint2D>();
        hinge.ConnectedBody = nail;
        hinge.UseLimits = true;
        hinge.LowerAngle = -30;
        hinge.UpperAngle = 30;
        return hook;
    }

    /// <summary>Adds a board with a word and a button, as a part of the interface that stands in the world.</summary>
    private static GameObject AddSign()
    {
        var sign = new GameObject("Sign");
        RectTransform frame = sign.AddComponent<Canvas>().RectTransform;
        frame.SizeDelta = new(300, 200);
        frame.LocalScale = new(0.01f);
        frame.LocalXY = new(2, 1.5f);

        Image board = AddPart<Image>(frame, anchorMin: Vector2.Zero, anchorMax: Vector2.One, position: Vector2.Zero, size: new(-20));
        board.Color = Color.Hex(0xffc83d);

        Text words = AddPart<Text>(board.Transform, anchorMin: new(0, 1), anchorMax: new(1, 1), new(10, -40), size: new(-20, 60));
        words.Value = "Breakfast";
        words.Color = Color.Black;
        words.Settings.Size = 40;

        Image cup = AddPart<Image>(board.Transform, anchorMin: new(1, 0), anchorMax: new(1, 0), new(-60, 50), size: new(80));
        cup.Sprite = Pictures.Kitchen.CupBlue;
        Button button = cup.GameObject.AddComponent<Button>();
        button.TargetGraphic = cup;
        button.Navigation.Above = button;
        return sign;
    }

    private static T AddPart<T>(Transform parent, Vector2 anchorMin, Vector2 anchorMax, Vector2 position, Vector2 size)
        where T : Graphic
    {
        T part = new GameObject(typeof(T).Name, parent).AddComponent<T>();
        RectTransform rect = part.RectTransform;
        rect.AnchorMin = anchorMin;
        rect.AnchorMax = anchorMax;
        rect.AnchoredPosition = position;
        rect.SizeDelta = size;
        return part;
    }
}
