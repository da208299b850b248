using Yearlight.Data.Events;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;

namespace Yearlight.Battle.View.Cameras;

/// <summary>The fight's camera: it follows the fighters, or comes close to one of them for a moment. Nothing here decides the fight.</summary>
public sealed class CameraCtrl(Camera camera) : Component
{
    /// <summary>With more targets than this, only the two outermost are followed.</summary>
    private const int MostTargets = 3;

    private const float DYNAMIC_FOCUS_INTERVAL = 0.15f;

    private static readonly CameraFocusParamVO DefaultFocus = new();
    private static readonly Vector2 DefaultOffset = new(0, 0.1f);

    private CameraConfParamVO? _currentConfig;
    private Transform? _focusingOne;
    private (Transform? A, Transform? B) _dynamicFocus;
    private bool _isDynamic;
    private float _untilChoice;
    private float _focusHold;
    private Vector2 _screen;

    /// <summary>The settings of all phases; loaded with the game's data.</summary>
    public static CameraConfig? CAMERA_CONFIG { get; set; }

    /// <summary>On a phone the picture may reach below the stage.</summary>
    public static bool MobileMode { get; set; }

    /// <summary>While set, nobody moves the focus: a start sequence does it itself.</summary>
    public bool lockFocus { get; set; }

    public FollowCamera mainCamera { get; } = new(camera);

    /// <summary>Whom the camera keeps in view.</summary>
    public List<Transform> mainCameraFocus { get; } = [];

    /// <summary>Takes the bounds of the stage and stands where the fight begins.</summary>
    public void InitCamera()
    {
        if (GameCtrl.I?.spritesCtrl?.map is { } map)
        {
            setBounds((float)map.left, (float)map.right, (float)map.bottom);
            mainCamera.Floor = (float)map.mapFloorY;
            if (map.GetMapItemsByLayer("map_bg").Count == 0) Log.Error("no map bg");
        }
        _focusingOne = null;
        UpdateScreenRatio();
        mainCamera.Jump();
    }

    public void setBounds(float left, float right, float bottom)
    {
        mainCamera.Left = left;
        mainCamera.Right = right;
        boundEnable(true);
        if (MobileMode) mainCamera.UsesBottom = false;
        else mainCamera.Bottom = bottom;
    }

    public void boundEnable(bool enable)
    {
        Log.Info($"boundEnable : {enable}");
        mainCamera.UsesLeft = mainCamera.UsesRight = mainCamera.UsesBottom = enable;
    }

    /// <summary>Fits the picture to the player's choice.</summary>
    public void UpdateScreenRatio()
    {
        _screen = camera.ScreenSize;
        camera.Viewport = ScreenRatio.Viewport(GlobalModel.I.gameSettingModel.screenRatio, _screen);
    }

    /// <summary>Once in each display frame, after everything else has moved. It does not stand still with the fight.</summary>
    public void RenderCamera()
    {
        float seconds = GameHost.I.Clock.DisplayDelta;
        if (_screen != camera.ScreenSize) UpdateScreenRatio();          // known from the first picture on; windows are resized
        if (_isDynamic && (_untilChoice -= seconds) <= 0) UpdateDynamicFocusTargets();
        mainCamera.Move(seconds);
    }

    public void applyConfig(CameraConfType type)
    {
        if (CAMERA_CONFIG?.GetConfig(type) is { } config) applyConfig(config);
    }

    public void applyConfig(CameraConfParamVO cfg)
    {
        _currentConfig = cfg;
        updateConfig(1, 0, 0);
    }

    /// <summary>Puts the settings in force: those of a focus while one is on.</summary>
    public void updateConfig(float smoothRate, float offsetX, float offsetY)
    {
        Vector2 offset = new(offsetX, offsetY);
        if (_focusingOne != null)
        {
            CameraFocusParamVO focus = _currentConfig?.focusParam ?? DefaultFocus;
            mainCamera.FollowSmoothness = focus.followSmoothness * smoothRate;
            mainCamera.FollowOffset = offset + focus.followOffset;
            return;
        }

        if (_currentConfig is not { } config) return;
        mainCamera.FollowSmoothness = config.followSmoothness * smoothRate;
        mainCamera.FollowOffset = offset + config.followOffset;
        mainCamera.MaxZoomIn = config.zoomIn;
        mainCamera.MaxZoomOut = config.zoomOut;
        mainCamera.ZoomInSmoothness = config.zoomInSmoothness * smoothRate;
        mainCamera.ZoomOutSmoothness = config.zoomOutSmoothness * smoothRate;
    }

    public void setFocusItems(List<Transform> transforms, bool update)
    {
        mainCameraFocus.Clear();
        mainCameraFocus.AddRange(transforms);
        _focusingOne = null;
        if (update) resumeFocus();
    }

    /// <summary>Follows all again.</summary>
    public void resumeFocus()
    {
        if (lockFocus) return;
        StopDynamicFocusCoroutine();
        _isDynamic = mainCameraFocus.Count > MostTargets;
        if (_isDynamic) UpdateDynamicFocusTargets();
        else Follow(mainCameraFocus);
        boundEnable(true);
        _focusHold = _focusingOne == null ? 0 : _currentConfig?.focusParam.resumeFocusHold ?? 0;
        if (_focusHold <= 0) EndFocus();
    }

    /// <summary>Comes close to one target until <see cref="resumeFocus"/>.</summary>
    public void focusOne(Transform? transform, CameraFocusOneConfig? config = null)
    {
        if (lockFocus || transform == null) return;
        config ??= new CameraFocusOneConfig();
        Log.Info($"focusOne {config.zoomSize}");
        StopDynamicFocusCoroutine();
        _focusHold = 0;
        if (_focusingOne != transform)
        {
            mainCamera.ZoomsToFit = false;
            mainCamera.RemoveAllTargets();
            mainCamera.AddTarget(transform);
            _focusingOne = transform;
        }

        CameraFocusParamVO focus = _currentConfig?.focusParam ?? DefaultFocus;
        (float seconds, float smoothRate) = Pace(config.focusSmooth, focus);
        if (seconds >= 0) mainCamera.ChangeSize(Math.Clamp(10 - config.zoomSize * focus.zoomIn, 1, 10), seconds);
        updateConfig(smoothRate, config.offset.X, config.offset.Y);
        if (config.ingoreBounds) boundEnable(false);
    }

    /// <summary>Stays with those whom it follows now, however many there are.</summary>
    public void StopDynamicFocusCoroutine()
    {
        _isDynamic = false;
        _dynamicFocus = default;
    }

    public void SetOffset(float OffsetX, float OffsetY) => mainCamera.FollowOffset = new Vector2(OffsetX, OffsetY);

    /// <summary>Where a place of the world is on the window, in pixels.</summary>
    public Vector2 GetCameraPos(Vector3 position) => camera.WorldToScreen(position);

    /// <summary>Where a place of the world is on the picture, 0 to 1.</summary>
    public Vector2 GetCameraViewport(Vector3 position) => camera.WorldToViewport(position);

    /// <summary>One logic frame of the time for which a focus lingers after its end.</summary>
    internal void RenderLogic()
    {
        if (_focusHold <= 0) return;
        _focusHold -= Platform.Loop.Clock.FixedDelta;
        if (_focusHold <= 0) EndFocus();
    }

    protected override void Created() => UIEvent.listen(OnUIEvent);

    protected override void Destroyed()
    {
        UIEvent.unListen(OnUIEvent);
        mainCameraFocus.Clear();
        mainCamera.RemoveAllTargets();
        _currentConfig = null;
        _focusingOne = null;
    }

    private void OnUIEvent(UIEventType type)
    {
        if (type == UIEventType.SETTING_UPDATE) UpdateScreenRatio();
    }

    private void EndFocus()
    {
        _focusingOne = null;
        _focusHold = 0;
        updateConfig(1, 0, 0);
    }

    private static (float Seconds, float SmoothRate) Pace(CameraFocusSmooth smooth, CameraFocusParamVO focus) => smooth switch
    {
        CameraFocusSmooth.IMMEDIATE => (0, 1),
        CameraFocusSmooth.FAST => (0.1f, 0.1f),
        CameraFocusSmooth.MEDIUM => (0.4f, 0.3f),
        CameraFocusSmooth.SLOW => (1, 0.5f),
        _ => (focus.zoomInSmoothness > 0 ? focus.zoomInSmoothness : -1, 1),
    };

    private void UpdateDynamicFocusTargets()
    {
        _untilChoice = DYNAMIC_FOCUS_INTERVAL;
        mainCameraFocus.RemoveAll(static target => !target.Owner.Exists);
        if (mainCameraFocus.Count == 0) return;
        (Transform A, Transform B) chosen = DynamicFocus.Choose(mainCameraFocus);
        if (chosen == _dynamicFocus) return;
        _dynamicFocus = chosen;
        Follow(chosen.A == chosen.B ? [chosen.A] : [chosen.A, chosen.B]);
    }

    private void Follow(List<Transform> targets)
    {
        mainCamera.RemoveAllTargets();
        foreach (Transform target in targets) mainCamera.AddTarget(target);
        mainCamera.ZoomsToFit = true;
        mainCamera.FollowOffset = _currentConfig?.followOffset ?? DefaultOffset;
    }
}
