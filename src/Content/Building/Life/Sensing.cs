using System.Linq.Expressions;
using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content;

/// <summary>How a piece notices who is near, and reaches for a component of theirs.</summary>
public static class Sensing
{
    extension(Piece piece)
    {
        /// <summary>Lets it notice what lies on these layers in a box of so many units about its pivot.</summary>
        public TriggerEvents Sensor(float width, float height, params ReadOnlySpan<int> layers)
        {
            TriggerEvents sensor = piece.Add<TriggerEvents>();
            sensor.triggerType = TriggerEvents.TriggerType.Raycast2D;
            sensor.raycastType = TriggerEvents.RaycastType.Rectangle;
            sensor.raycastMask = LayerMask.Of(layers);
            sensor.raycastSize = new Vector2(width, height);
            return sensor;
        }

        /// <summary>The same in a circle.</summary>
        public TriggerEvents RoundSensor(float radius, params ReadOnlySpan<int> layers)
        {
            TriggerEvents sensor = piece.Sensor(radius, radius, layers);
            sensor.raycastType = TriggerEvents.RaycastType.Circle;
            return sensor;
        }

        /// <summary>Adds what finds a component of that type on whomever it is told of, or else on this piece.</summary>
        public DynamicGetComponent Finder<T>(Where where = Where.Self) where T : Component
        {
            DynamicGetComponent finder = piece.Add<DynamicGetComponent>();
            finder.serializableType = typeof(T);
            finder.getComponentIn = where;
            return finder;
        }
    }

    /// <summary>Calls a method of what the finder finds on whomever the event tells of.</summary>
    public static FrameworkEventTransform Asks(
        this FrameworkEventTransform told, DynamicGetComponent finder, Expression<Action> call)
    {
        told.WireCall(visitor => finder.SetTarget(visitor)).WireCall(call)
            .WireCall(() => finder.SetTarget(finder.Transform)); // no file may point into another's
        return told;
    }
}
