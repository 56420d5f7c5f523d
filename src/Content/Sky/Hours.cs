namespace Content;

/// <summary>How pieces follow the hour and the weather.</summary>
public static class Hours
{
    internal static bool IsNight => ManagerRunner.Find<EnvironmentManager>() is { isDaytime: false };

    extension(Piece piece)
    {
        /// <summary>
        /// A switch that goes on when night falls and off at daybreak, also if that was while the child was away.
        /// </summary>
        public Switch AtNight() => piece.FollowingTheHour(isOn: false);

        /// <summary>The same for scenery that must not be seen to change on the way in: built at night, it starts on.</summary>
        public Switch AllNight() => piece.FollowingTheHour(IsNight);

        /// <summary>At night another view covers it, in a light of its own.</summary>
        public Piece ShowsAtNight(Picture view)
        {
            piece.AtNight().Shows(piece.Thing("Night").Glowing(0.6f).Layers(view));
            return piece;
        }

        /// <summary>A switch that is on in these weathers. It is for scenery, since a load does not announce sunshine.</summary>
        public Switch InWeather(params WeatherState[] weathers)
        {
            Switch state = piece.Switch(isOn: weathers.Contains(WeatherState.sunny));
            ActionConditions change = state.OnlyChanges();
            piece.Hear(new()
            {
                events3 = Turn(WeatherState.sunny),
                events4 = Turn(WeatherState.rain),
                events5 = Turn(WeatherState.snow),
            });
            return state;

            FrameworkEvent Turn(WeatherState weather) => Calling(weathers.Contains(weather) ? change.Execute : change.Revert);
        }

        /// <summary>Adds a picture of its lit windows, which come on when night falls.</summary>
        /// <param name="behind">The place that they look into: they are only as bright as the child has left it.</param>
        public Piece LitAtNight(Picture lights, PlaceDefinition? behind = null)
        {
            Piece windows = piece.Thing("Lights").Layers(lights).Glowing().IgnoredByLamps().IgnoredByFingers();
            piece.AllNight().Fades(windows);
            if (behind is null) return piece;

            FlatLightRoomAmbientHandler lamps = windows.Add<FlatLightRoomAmbientHandler>();
            lamps.roomName = behind.Name;
            lamps.flatLightReceivers = [windows.GetOrAdd<FlatLightReceiver>()];
            return piece;
        }

        private Switch FollowingTheHour(bool isOn)
        {
            // Every load tells the hour again; a lamp that the child has put out must not come on for that.
            Switch night = piece.Switch(isOn);
            ActionConditions change = night.OnlyChanges();
            piece.Hear(new() { events1 = Calling(change.Revert), events2 = Calling(change.Execute) });
            return night;
        }

        private void Hear(ManagerEvents.EnvironmentModule news)
        {
            ManagerEvents relay = piece.GetOrAdd<ManagerEvents>();
            relay.environmentModules = [.. relay.environmentModules, news];
        }
    }

    private static FrameworkEvent Calling(Action method) => new FrameworkEvent().Wire(method);
}
