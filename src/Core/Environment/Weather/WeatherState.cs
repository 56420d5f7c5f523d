namespace Framework.Core;

/// <summary>The kinds of weather, in the order in which they follow each other. The numbers are saved.</summary>
public enum WeatherState { sunny = 0, rain = 1, snow = 2 }
