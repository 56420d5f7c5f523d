using System.Linq.Expressions;
using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content;

/// <summary>Lets pieces notice people and things that are near, and call methods of their components.</summary>
public static class Sensing
{
    extension(Piece piece)
    {
        /// <summary>Lets this piece notice things on certain layers in a box around its pivot.</summary>
        /// <param name="widthInUnits">In units, as the height.</param>
        public TriggerEvents AddSensor(float widthInUnits, float heightInUnits, params ReadOnlySpan<int> layers)
        {
            TriggerEvents sensor = piece.Add<TriggerEvents>();
            sensor.triggerType = TriggerEvents.TriggerType.Raycast2D;
            sensor.raycastType = TriggerEvents.RaycastType.Rectangle;
            sensor.raycastMask = LayerMask.Of(layers);
            sensor.raycastSize = new Vector2(widthInUnits, heightInUnits);
            return sensor;
        }

        /// <summary>Lets this piece notice things on certain layers in a circle around its pivot.</summary>
        /// <param name="radiusInUnits">In units.</param>
        public TriggerEvents AddRoundSensor(float radiusInUnits, params ReadOnlySpan<int> layers)
        {
            TriggerEvents sensor = piece.AddSensor(radiusInUnits, radiusInUnits, layers);
            sensor.raycastType = TriggerEvents.RaycastType.Circle;
            return sensor;
        }

        /// <summary>
        /// Adds a component that finds another one at run time, so that a wired call can reach somebody who is not there yet while the
        /// place is built: see <see cref="CallsOn"/>. It looks on its target, or on this piece if no target is set.
        /// </summary>
        /// <param name="where">Whether to look on the target itself, above it or below it.</param>
        public DynamicGetComponent AddFinder<T>(Where where = Where.Self) where T : Component
        {
            DynamicGetComponent finder = piece.Add<DynamicGetComponent>();
            finder.serializableType = typeof(T);
            finder.getComponentIn = where;
            return finder;
        }
    }

    /// <summary>Calls a method of the person or thing that an event reports.</summary>
    /// <param name="visited">An event that reports who has come.</param>
    /// <param name="finder">Finds the component with that method.</param>
    /// <param name="call">The call, on the component that the finder has <c>Supplied</c>.</param>
    public static FrameworkEventTransform CallsOn(
        this FrameworkEventTransform visited, DynamicGetComponent finder, Expression<Action> call)
    {
        visited.WireCall(visitor => finder.SetTarget(visitor));
        visited.WireCall(call);

        // Lets go of the visitor again: a save file can't refer to somebody in another one.
        visited.WireCall(() => finder.SetTarget(finder.Transform));
        return visited;
    }
}
