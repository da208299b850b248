using Yearlight.Input.Touch;
using Yearlight.Platform.Input;

namespace Yearlight.Spare.Input;

/// <summary>Where mouse and fingers are, for controls that don't ask the devices themselves.</summary>
public static class TouchInputAdapterExtras
{
    private const float Still = 0.1f, LeastDelta = 0.0001f;

    private static IReadOnlyList<TouchPoint> Fingers => GameHost.I.Get<IDevices>().Touch.Points;

    extension(TouchInputAdapter)
    {
        public static Vector3 mousePosition => new(GameHost.I.Get<IDevices>().Pointer.Position, 0);

        public static int touchCount => Fingers.Count;

        /// <summary>An empty record for a finger that is not there.</summary>
        public static Touch GetTouch(int index)
        {
            if (index < 0 || index >= Fingers.Count) return default;
            TouchPoint finger = Fingers[index];
            return new Touch(finger.Id, finger.Position, finger.Delta, Math.Max(GameHost.I.Clock.DisplayDelta, LeastDelta),
                TouchInputAdapter.GetTouchPhase(finger), finger.Pressure);
        }

        public static TouchPhase GetTouchPhase(TouchPoint finger) =>
            finger.WentDown ? TouchPhase.Began
            : finger.WentUp ? TouchPhase.Ended
            : finger.Delta.Length() > Still ? TouchPhase.Moved
            : TouchPhase.Stationary;
    }
}
