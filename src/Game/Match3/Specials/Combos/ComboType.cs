namespace Game;

/// <summary>Two special pieces swapped with each other.</summary>
public enum ComboType
{
    None, LightballLightball, LightballTnt, LightballPlane, LightballRocket, PlanePlane, PlaneTnt, PlaneRocketH, PlaneRocketV, TntTnt,
    TntRocket, RocketRocket
}
