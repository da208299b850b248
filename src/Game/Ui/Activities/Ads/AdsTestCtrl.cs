using System.Globalization;
using Yearlight.App.Kit.Focus;
using Yearlight.Player.Ads;

namespace Yearlight.Ui.Activities.Ads;

/// <summary>For developers: every operation of the ads on a button of its own, and what came of it.</summary>
public sealed class AdsTestCtrl : ActivityDialog
{
    private const int Columns = 3;

    private readonly Text logText;
    private readonly ScrollView _window;

    public AdsTestCtrl() : base(1120, 590, "广告测试")
    {
        (string Label, Action Test)[] tests =
        [
            ("Init", TestInit), ("IsActive", TestIsActive), ("LoadRewardVideo", TestLoadRewardVideo),
            ("ShowRewardVideo", TestShowRewardVideo), ("ShowOpenScreen", TestShowOpenScreen), ("ShowOpenScreen()", TestShowOpenScreenWithCallback),
            ("ShowExpressFeed", TestShowExpressFeed), ("CloseExpressFeed", TestCloseExpressFeed), ("ShowInterstitial", TestShowInterstitial),
            ("ShowInterstitial()", TestShowInterstitialWithCallback), ("Clear", ClearLog),
        ];
        for (int i = 0; i < tests.Length; i++)
        {
            (string label, Action test) = tests[i];
            FocusBtnImg button = Items.Content.Add(new FocusBtnImg(label, label, "s").At(40 + i % Columns * 346, 86 + i / Columns * 50, 330, 40));
            button.onSelect += _ => test();
        }
        _window = Add(new ScrollView().At(50, 300, 1020, 250));
        logText = _window.Content.Add(new Text("", "fine", "bone") { UpAlign = 1 });
        ClearLog();
    }

    private static AdsService Ads => AdsService.I;

    public override void BeforeShow() => Items.Focus(0);

    public void TestInit()
    {
        AppendLog("Init() 开始...");
        Ads.Init(result => AppendLog($"Init 回调: success={result.success}, message={result.message}"));
    }

    public void TestIsActive() => AppendLog($"IsActive() = {Ads.IsActive()}");

    public void TestLoadRewardVideo()
    {
        AppendLog("LoadRewardVideo() 开始...");
        Ads.LoadRewardVideo();
        AppendLog("LoadRewardVideo() 调用完成（异步，等待回调）");
    }

    public void TestShowRewardVideo()
    {
        AppendLog("ShowRewardVideo() 开始...");
        Ads.ShowRewardVideo(result => AppendLog($"ShowRewardVideo 回调: type={result.type}, success={result.success}, message={result.message}"));
    }

    public void TestShowOpenScreen()
    {
        AppendLog("ShowOpenScreen() 开始（无回调版本）...");
        Ads.ShowOpenScreen();
        AppendLog("ShowOpenScreen() 调用完成");
    }

    public void TestShowOpenScreenWithCallback()
    {
        AppendLog("ShowOpenScreen(callback) 开始...");
        Ads.ShowOpenScreen(result => AppendLog($"ShowOpenScreen 回调: success={result.success}, message={result.message}"));
    }

    public void TestShowExpressFeed()
    {
        AppendLog("ShowExpressFeed() 开始...");
        Ads.ShowExpressFeed(result => AppendLog($"ShowExpressFeed 回调: success={result.success}, message={result.message}"));
    }

    public void TestCloseExpressFeed()
    {
        AppendLog("CloseExpressFeed() 开始...");
        Ads.CloseExpressFeed();
        AppendLog("CloseExpressFeed() 调用完成");
    }

    public void TestShowInterstitial()
    {
        AppendLog("ShowInterstitial() 开始（无回调版本）...");
        Ads.ShowInterstitial();
        AppendLog("ShowInterstitial() 调用完成");
    }

    public void TestShowInterstitialWithCallback()
    {
        AppendLog("ShowInterstitial(callback) 开始...");
        Ads.ShowInterstitial(result => AppendLog($"ShowInterstitial 回调: type={result.type}, success={result.success}, message={result.message}"));
    }

    public void AppendLog(string msg)
    {
        Log.Info("[AdsTest] " + msg);
        Write($"{logText.Content}\n{GameHost.I.Clock.LocalNow.ToString("HH:mm:ss", CultureInfo.InvariantCulture)} - {msg}");
    }

    public void ClearLog() => Write("");

    /// <summary>The last line stays in sight.</summary>
    private void Write(string text)
    {
        logText.Content = text;
        _window.Content.Size = new(_window.Size.X, MathF.Max(_window.Size.Y, logText.TextSize.Y));
        logText.At(0, 0, _window.Size.X, 0);
        _window.VerticalPosition = 0;
    }
}
