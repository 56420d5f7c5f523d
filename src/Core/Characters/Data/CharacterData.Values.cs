namespace Framework.Extensions;

// What the layouts are made of.
public partial class CharacterData
{
    private const int DECIMALS = 2;

    [Saved]
    public class StateSprites
    {
        public Sprite? state1, state2;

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
            (position, rotation) = (captured.LocalXY.Simplify(DECIMALS), captured.LocalAngle.Simplify(DECIMALS));
            if (captured.GetComponent(out BoxCollider2D? box)) (center, size) = (box.Offset, box.Size);
            else if (captured.GetComponent(out CircleCollider2D? circle)) (center, size.X) = (circle.Offset, circle.Radius);
            (center, size) = (center.Simplify(DECIMALS), size.Simplify(DECIMALS));
        }

        public void Apply(Transform part)
        {
            (part.LocalPosition, part.LocalRotation) = (position.WithZ(0), Rotations.AboutZ(rotation));
            if (part.GetComponent(out BoxCollider2D? box)) (box.Offset, box.Size) = (center, size);
            else if (part.GetComponent(out CircleCollider2D? circle)) (circle.Offset, circle.Radius) = (center, size.X);
        }
    }
}
