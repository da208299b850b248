global using Xunit;

// The physics world and the random seed are one for the process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
