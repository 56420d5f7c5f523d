using System.Linq.Expressions;
using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content;

/// <summary>Lets pieces notice people and things that are near, and call methods of their components.</summary>
public static class Sensing
{
    extension(Piece piece)
    {
        /// <summary>Lets this piece notice things on certain layers in a box around its pivot.</summary>
        public TriggerEvents AddSensor(float widthInUnits, float heightInUnits, params ReadOnlySpan<int> layers) =>
            piece.AddSensor(TriggerEvents.RaycastType.Rectangle, new Vector2(widthInUnits, heightInUnits), layers);

        /// <summary>Lets this piece notice things on certain layers in a circle around its pivot.</summary>
        public TriggerEvents AddRoundSensor(float radiusInUnits, params ReadOnlySpan<int> layers) =>
            piece.AddSensor(TriggerEvents.RaycastType.Circle, new Vector2(radiusInUnits), layers);

        private TriggerEvents AddSensor(TriggerEvents.RaycastType shape, Vector2 size, ReadOnlySpan<int> layers)
        {
            TriggerEvents sensor = piece.Add<TriggerEvents>();
            sensor.triggerType = TriggerEvents.TriggerType.Raycast2D;
            sensor.raycastType = shape;
            sensor.raycastMask = LayerMask.Of(layers);
            sensor.raycastSize = size;
            return sensor;
        }

        /// <summary>
        /// Adds a component that finds another one at run time. By this, a place can store a call to somebody who is not there yet while
        /// the place is built:
        /// <code>
        /// DynamicGetComponent face = seat.AddFinder&lt;CharacterFace&gt;(Where.Children);
        /// visited.CallsMethodOfVisitor(face, () => face.Supplied&lt;CharacterFace>().OpenMouth());
        /// </code>
        /// </summary>
        /// <param name="where">Whether to look on the visitor's own object, above it or below it.</param>
        public DynamicGetComponent AddFinder<T>(Where where = Where.Self) where T : Component
        {
            DynamicGetComponent finder = piece.Add<DynamicGetComponent>();
            finder.serializableType = typeof(T);
            finder.getComponentIn = where;
            return finder;
        }
    }

    /// <summary>Calls a method of the person or thing that an event reports: see <see cref="AddFinder{T}"/>.</summary>
    /// <param name="visited">An event that reports who has come.</param>
    /// <param name="finder">Finds the component with that method on the visitor.</param>
    /// <param name="call">The call, on the component that the finder has <c>Supplied</c>.</param>
    /// <returns>The event.</returns>
    public static FrameworkEventTransform CallsMethodOfVisitor(
        this FrameworkEventTransform visited, DynamicGetComponent finder, Expression<Action> call)
    {
        visited.WireCall(visitor => finder.SetTarget(visitor));
        visited.WireCall(call);
        visited.LetsGoOfTarget(finder);
        return visited;
    }

    /// <summary>
    /// Makes a finder forget whom it was to look on, by pointing it at its own object. A save file can't refer to somebody in another one.
    /// </summary>
    internal static void LetsGoOfTarget(this FrameworkEventBase ended, DynamicGetComponent finder) =>
        ended.WireCall(() => finder.SetTarget(finder.Transform));
}
