namespace Framework.Extensions;

// What the layouts are made of.
public partial class CharacterData
{
    private const int DECIMALS = 2;

    [Saved]
    public class StateSprites
    {
        public Sprite? state1;
        public Sprite? state2;

        public void Apply(SpriteRenderer? armRenderer, SpriteRenderer? legRenderer)
        {
            armRenderer.OrNone()?.Sprite = state1;
            legRenderer.OrNone()?.Sprite = state2;
        }
    }

    /// <summary>The place of a part.</summary>
    [Saved]
    public class ValuePosition
    {
        public Vector2 position;

        public ValuePosition() { }

        public ValuePosition(Transform captured) => position = captured.LocalXY.Simplify(DECIMALS);

        public void Apply(Transform part) => part.LocalPosition = position.WithZ(0);
    }

    /// <summary>The place and angle of a part, and the shape of its collider.</summary>
    [Saved]
    public class ValueCollider
    {
        public Vector2 position;
        public float rotation;
        public Vector2 center;
        public Vector2 size; // of a circle: x is the radius

        public ValueCollider() { }

        public ValueCollider(Transform captured)
        {
            position = captured.LocalXY.Simplify(DECIMALS);
            rotation = captured.LocalAngle.Simplify(DECIMALS);
            if (captured.GetComponent(out BoxCollider2D? box))
            {
                center = box.Offset;
                size = box.Size;
            }
            else if (captured.GetComponent(out CircleCollider2D? circle))
            {
                center = circle.Offset;
                size.X = circle.Radius;
            }
            center = center.Simplify(DECIMALS);
            size = size.Simplify(DECIMALS);
        }

        public void Apply(Transform part)
        {
            part.LocalPosition = position.WithZ(0);
            part.LocalRotation = Rotations.AboutZ(rotation);
            if (part.GetComponent(out BoxCollider2D? box))
            {
                box.Offset = center;
                box.Size = size;
            }
            else if (part.GetComponent(out CircleCollider2D? circle))
            {
                circle.Offset = center;
                circle.Radius = size.X;
            }
        }
    }
}
