namespace Yearlight.Spare.Phone;

public sealed class DevicePerformanceScorerTests
{
    [Fact]
    public void A_device_is_scored_by_its_parts()
    {
        DeviceInfo usual = DevicePerformanceScorer.Device;
        DevicePerformanceScorer.Device = new DeviceInfo { Cores = 8, ClockMHz = 3000, Processor = "Snapdragon 8 Gen 3", MemoryMB = 3072 };

        var score = DevicePerformanceScorer.Evaluate();
        DevicePerformanceScorer.Device = usual;

        Assert.Equal((100, 27, 20), (score.cpuScore, score.gpuScore, score.memoryScore));
        Assert.Equal((51, DevicePerformanceScorer.PerformanceLevel.Medium), (score.totalScore, score.level));
    }
}
