namespace Content;

/// <summary>Lets an outdoor place remember how far its snow and its puddles have grown.</summary>
internal static class WeatherMemory
{
    /// <summary>
    /// Gives the root of a scene a name by which <see cref="RememberWeatherOn"/> finds it from another scene. A place consists of two
    /// scenes: its scenery and its things.
    /// </summary>
    internal static void ExposeToWeather(this Piece root) =>
        root.Add<CrossSceneIdentifier>().Guid = CrossSceneIdentifier.IdentityOf(root.GameObject.Name);

    /// <summary>
    /// Lets snow and puddles below a root grow with the weather, and saves in the room how far they have grown. The root must have been
    /// <see cref="ExposeToWeather">exposed</see>.
    /// </summary>
    /// <param name="root">The name of the root.</param>
    internal static void RememberWeatherOn(this Stage room, string root) =>
        room.Add<WeatherRoomElementSaver>().weatherElementsParent = new(CrossSceneIdentifier.IdentityOf(root));
}
